/*
 * Fills a dialog from one SavedGame in three steps: its standing, its course with a picture, and
 * the choice with help text and button labels. Init runs them in turn, and they share no state
 * besides the widgets. The flag allowResume decides whether the player is offered to go on or to
 * start again, and it affects both the pictures and the texts.
 */
#include "play/game/saved/ResumeGamePanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/ui/TextureWidget.h"
#include "net/records/SavedGame.h"
#include "play/game/select/CourseSelector.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/CourseConfig.h"

// Defined here because the header only forward-declares TextureWidget, and its Part member is
// built where that type is complete.
ResumeGamePanel::ResumeGamePanel() = default;
ResumeGamePanel::~ResumeGamePanel() = default;

PANEL(CreateResumeGamePanel, ResumeGamePanel, "Game/ResumeGamePanel", BaseWidth)

namespace {
// The order of the tests matters: a skill challenge gets its own title even if it carries a
// tournament name, and a tournament name wins over the game type. Types other than stroke play end
// up with an empty text.
std::string KindOfGame(const SavedGame& game) {
  const GameType type = game.ActualGameType();
  if (type == GameType::SkillChallenge) return StringTable::GetString("closestToTheHoleChallenge");
  if (!game.tournamentName.empty()) return game.tournamentName;
  if (type != GameType::StrokePlay) return {};
  std::string text = StringTable::GetString("strokePlay");
  if (game.gameMode == GameMode::Practice) text += StringTable::GetString("ResultsPractice");
  if (game.gameMode == GameMode::Ranked) text += StringTable::GetString("ResultsRanked");
  return text;
}
}  // namespace

void ResumeGamePanel::Init(const SavedGame& game, bool allowResume) {
  ShowStanding(game);
  ShowCourse(game.courseId, allowResume);
  ShowChoice(game, allowResume);
}

void ResumeGamePanel::ShowStanding(const SavedGame& game) {
  gameTypeLabel->SetText(KindOfGame(game));
  // A hole number or score of 0 or less counts as "nothing yet" and shows a dash.
  holeLabel->SetText(game.holeNumber > 0 ? ToText(game.holeNumber) : "–");
  scoreLabel->SetText(game.score > 0 ? PanelLogic::GetScoreString(game.ActualGameType(), game.score) : "–");
  savedDateLabel->SetText(DateTimeHelper::MonthFirstDate(game.savedOn.ToLocal(), " / "));
}

void ResumeGamePanel::ShowCourse(const std::string& courseId, bool allowResume) {
  const auto* course = CourseConfig::Instance().FindByCourseId(courseId);
  // Receives the parsed id but is not used further: an unknown course counts as custom just
  // because its id reads as a GUID.
  Guid clubsCourse;
  const bool isCustom = !course && ReadText(courseId, clubsCourse);
  courseNameParent->SetActive(allowResume && course);
  customCourse->SetActive(isCustom);
  if (course) {
    courseNameLabel->SetText(ToUpper(course->name));
    courseDescriptionLabel->SetText(ToUpper(course->LocationText()));
    ShowCourseFlag(*course, *courseFlagSprite);
  } else if (isCustom) {
    customCourseLabel->SetText(ToUpper(StringTable::GetString("customCourse")));
  } else {
    // Neither a known course nor a GUID, so there is no picture to load.
    return;
  }
  const std::string& picture =
      course ? course->courseImage : MobileConfigRepository::Vars().settings.customCoursesImage;
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(picture + ".png"), glamourTexture);
}

void ResumeGamePanel::ShowChoice(const SavedGame& game, bool allowResume) {
  // For a single-round tournament that cannot be resumed, glamourSingleRound shows,
  // glamourNoTablet stays hidden, and the help text has two lines.
  const bool isSingleRound = !game.tournamentName.empty() && game.tournamentRoundType == TournamentRoundType::Single;
  glamourTexture->gameObject->SetActive(allowResume);
  glamourSingleRound->SetActive(isSingleRound);
  glamourNoTablet->SetActive(!allowResume && !isSingleRound);

  std::vector<std::string> help;
  if (!allowResume) help.push_back(StringTable::GetString("resumeGameNotATabletSupportedTournament"));
  if (isSingleRound) help.push_back(StringTable::GetString("resumeGameSingleRoundForfeit"));
  helpTextLabel->SetText(Join(help, "\n"));
  helpText->SetActive(!help.empty());

  resumeButtonLabel->SetText(StringTable::GetString(allowResume ? "resumeGameResume" : "resumeGameRestart"));
  forfeitButtonLabel->SetText(StringTable::GetString("resumeGameForfeit"));
}
