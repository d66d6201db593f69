/*
 * Turns one finished round into a row of texts: its local date, the name of the tournament or
 * course, the holes played, the tier and the score.
 */
#include "player/profile/ProfileScoreHistoryEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/StringHelper.h"
#include "engine/data/Text.h"
#include "net/records/StatsData.h"
#include "ui/PanelLogic.h"

static std::string ConvertCourseModeToHoleString(CourseMode mode) {
  switch (mode) {
    case CourseMode::Front: return ToUpper(ZuzuStrings::courseModeFrontNineType());
    case CourseMode::Back: return ToUpper(ZuzuStrings::courseModeBackNineType());
    case CourseMode::Full: return ToUpper(ZuzuStrings::courseModeFullType());
    case CourseMode::Random: return ToUpper(ZuzuStrings::courseModeRandomType());
    // Other modes leave the label empty instead of failing.
    default: return "";
  }
}

void ProfileScoreHistoryEntry::Init(const ScoreHistoryData& data) {
  // Converted to local time before formatting, so a round near midnight can show another day than
  // the stored one.
  dateLabel->SetText(DateTimeHelper::MonthFirstDate(data.scoreDateTime.ToLocal(), "."));
  // The servers send course names in capitals.
  tournamentNameLabel->SetText(data.tournamentId ? data.tournamentName
                                                 : StringHelper::CapitalizeFirstLetters(data.courseName));
  holesLabel->SetText(ConvertCourseModeToHoleString(data.courseMode));
  tierLabel->SetText(LocalizationLogic::TierItemToLocalizedString(data.tier));
  scoreLabel->SetText(ToText(data.score));
}
