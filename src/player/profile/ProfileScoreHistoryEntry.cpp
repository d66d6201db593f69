#include "player/profile/ProfileScoreHistoryEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Text.h"
#include "net/records/StatsData.h"
#include "ui/PanelLogic.h"

// The servers send course names in capitals.
static std::string ConvertDisplay(const std::string& courseName) {
  std::string display = ToLower(courseName);
  for (std::size_t i = 0; i < display.size(); ++i) {
    if (i == 0 || display[i - 1] == ' ') display[i] = char(std::toupper(static_cast<unsigned char>(display[i])));
  }
  return display;
}
static std::string ConvertCourseModeToHoleString(CourseMode mode) {
  switch (mode) {
    case CourseMode::Front: return ToUpper(ZuzuStrings::courseModeFrontNineType());
    case CourseMode::Back: return ToUpper(ZuzuStrings::courseModeBackNineType());
    case CourseMode::Full: return ToUpper(ZuzuStrings::courseModeFullType());
    case CourseMode::Random: return ToUpper(ZuzuStrings::courseModeRandomType());
    default: return "";
  }
}

void ProfileScoreHistoryEntry::Init(const ScoreHistoryData& data) {
  dateLabel->SetText(DateTimeHelper::MonthFirstDate(data.scoreDateTime.ToLocal(), "."));
  tournamentNameLabel->SetText(data.tournamentId ? data.tournamentName : ConvertDisplay(data.courseName));
  holesLabel->SetText(ConvertCourseModeToHoleString(data.courseMode));
  tierLabel->SetText(LocalizationLogic::TierItemToLocalizedString(data.tier));
  scoreLabel->SetText(ToText(data.score));
}
