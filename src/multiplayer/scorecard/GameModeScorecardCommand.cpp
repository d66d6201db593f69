/*
 * Runs the scorecard screen from opening to closing. RunInternal waits until the settings allow it
 * to continue, shows the panel and passes clicks one at a time to ClosesWith, whose answer ends
 * the loop. Clicks mostly change the panel's section, while gifts, sharing and statistics make the
 * loop wait until they are done. The panel's timer works apart from the loop and closes the screen
 * through OnTimerComplete.
 */
#include "multiplayer/scorecard/GameModeScorecardCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "events/shootouts/scorecard/ShootoutsScorecardCommand.h"
#include "events/shootouts/scorecard/ShootoutsScorecardPanel.h"
#include "multiplayer/game/TeamGameSession.h"
#include "multiplayer/scorecard/CloseMatch.h"
#include "multiplayer/scorecard/GameModeStatsEntry.h"
#include "multiplayer/scorecard/ScorecardPanel.h"
#include "play/world/HoleSession.h"
#include "services/EventLogic.h"
#include "social/sharing/SocialLogic.h"
#include "social/sharing/TakeScreenShot.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HoleScoreLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"

Ref<GameModeScorecardCommand> GameModeScorecardCommand::Create(BaseCommand* parent, const ScorecardSettings& settings,
                                                               ScoreCardCommand::ScoreCardType type,
                                                               const ScoreCardCommand::Balls& balls) {
  const auto command = ScorecardScreenCommand::Create<GameModeScorecardCommand>(parent, settings);
  // Set before the command is returned, since ShowPanel and the gift check read these fields once
  // it runs.
  command->cardType = type;
  command->playerEquippedBalls = balls;
  return command;
}

Routine GameModeScorecardCommand::RunInternal() {
  while (!settings.readyToContinue) co_await NextFrame();
  // The answer isn't needed yet: the panel opens either way, and ShowStats asks again when a tab
  // depends on it.
  co_await HasStats();
  ShowPanel();
  if (CloseMatch::ShouldSuggestGift(playerEquippedBalls)) scorecardPanel->EnableGifting();

  for (;;) {
    // Each round needs a new listener, because the last one was detached before its clicks were
    // handled.
    const auto clicks = scorecardPanel->CreateClickListener();
    const Ref<GameObject> first = co_await clicks->NextOrBack();
    clicks->DetachAll();  // handling a click switches tabs, which would count as clicks
    // When a tab is switched, the old tab reports its deselection before the new tab.
    for (auto clicked = first; clicked; clicked = clicks->Pop()) {
      // Clicks that were queued along with the first are handled in their order. Once one of them
      // closes the screen, the rest are dropped.
      if (co_await ClosesWith(clicked)) co_return;
    }
  }
}

static ScorecardPanel::Tabs TabOf(ScorecardSection section) {
  switch (section) {
    case ScorecardSection::Stats: return ScorecardPanel::Stats;
    case ScorecardSection::Swingmeter: return ScorecardPanel::MeterStats;
    case ScorecardSection::Shootouts: return ScorecardPanel::Shootouts;
    // Sections without a case of their own open the scorecard.
    default: return ScorecardPanel::Scorecard;
  }
}

void GameModeScorecardCommand::ShowPanel() {
  scorecardPanel = Own(CreateGameModesMobileScorecardPanel());
  // Attached before Init, so that a timer that completes early isn't missed.
  scorecardPanel->onTimerComplete.Add(this, &GameModeScorecardCommand::OnTimerComplete);
  scorecardPanel->Init(settings, cardType, TabOf(settings.selectedSection));
  if (GameLogic::Game().IsShootouts()) {
    // The shootouts part is run by a command of its own. The panel only receives its game object.
    scorecardPanel->AttachShootoutsEntry(ShootoutsScorecardCommand::Start(this)->gameObject);
  }
}

RoutineOf<bool> GameModeScorecardCommand::ClosesWith(Ref<GameObject> clicked) {
  // The back key is reported as an object like a clicked button, so it has to be sorted out before
  // a ScorecardComponent is looked up on it.
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return true;

  using enum ScorecardComponent::ComponentName;
  ScorecardPanel& panel = *scorecardPanel;
  switch (clicked->Find<ScorecardComponent>()->GetArchetype()) {
    case GiftButton: co_await GiveBall(); break;
    case CloseButton: co_return true;
    case ScorecardTab: panel.ChangeSection(ScorecardPanel::Scorecard); break;
    case StatsTab: co_await ShowStats(ScorecardSection::Stats); break;
    case SummaryTab:
      // Set before the section changes, as ShowSummary may have left another player's id here.
      panel.focusedUserId = PlayerLogic::CurrentPlayer()->userId;
      panel.ChangeSection(ScorecardPanel::Summary);
      break;
    case MeterStatsTab: co_await ShowStats(ScorecardSection::Swingmeter); break;
    case ShootoutsTab: panel.ChangeSection(ScorecardPanel::Shootouts); break;
    case parRadioButton: panel.SetFooterDisplay(ScorecardScoreEntry::Display::Par); break;
    case handicapRadioButton: panel.SetFooterDisplay(ScorecardScoreEntry::Display::Handicap); break;
    case expandPlayerInfoButton: ShowSummary(*clicked); break;
    case ShareScorecardButton: co_await Share(); break;
    case StatsScoring: panel.StatsEntry()->ShowScoring(); break;
    case StatsDriving: panel.StatsEntry()->ShowDriving(); break;
    case StatsApproach: panel.StatsEntry()->ShowApproach(); break;
    case StatsPutting: panel.StatsEntry()->ShowPutting(); break;
    // Rematch ends the screen just as the close button does; only this flag tells the two apart.
    case Rematch: wantsRematch = true; co_return true;
    case Invalid: break;
  }
  co_return false;
}

Routine GameModeScorecardCommand::ShowStats(ScorecardSection section) {
  // The section changes only when it is known whether there are statistics. Without them, the
  // scorecard is shown in place of the requested tab.
  if (co_await HasStats()) co_return scorecardPanel->ChangeSection(TabOf(section));
  scorecardPanel->ChangeSection(ScorecardPanel::Scorecard, true);
}

// Shows the summary of the player in the button's row. In the summary, the button leads back.
void GameModeScorecardCommand::ShowSummary(const GameObject& expandButton) {
  if (scorecardPanel->CurrentTab() == ScorecardPanel::Summary) {
    return scorecardPanel->ChangeSection(ScorecardPanel::Scorecard, true);
  }
  // The id is found by going up from the button to its row, so the button must lie inside a
  // ScorecardPlayerInfoEntry.
  scorecardPanel->focusedUserId = expandButton.FindInParents<ScorecardPlayerInfoEntry>()->userId;
  scorecardPanel->ChangeSection(ScorecardPanel::Summary, true);
}

Routine GameModeScorecardCommand::GiveBall() {
  // Lives until the routine ends, so the panel stays covered for as long as the gift takes.
  const Covered below{scorecardPanel};
  // With true, the player learns if there is no ball to give, and the gift doesn't count as a
  // suggested one that would start the cooldown.
  co_await CloseMatch::GiveBall(Ref<BaseCommand>(this), playerEquippedBalls, true);
}

// The score as on the card: the state of the match, or the strokes on completed holes.
static std::string OwnScore() {
  const PlayerGameSession& own = *GameLogic::LocalMultiplayerSession();
  // Match play decides first, then membership in a team. Strokes are counted only if neither
  // applies.
  if (GameLogic::IsMatchPlay()) return HoleScoreLogic::GetMatchPlayScoreString(own.matchPlayScoreDifferential);
  const GameSession& game = GameLogic::Game();
  const auto team = game.FindTeamSessionByUserId(own.player->userId);
  if (team) return HoleScoreLogic::GetMatchPlayScoreString(team->altShotScoreDifferential);
  int strokes = 0;
  for (std::size_t hole = 0; hole < game.holeSessions.size(); ++hole) {
    // A hole in progress is left out: with 4 and 5 strokes on completed holes and 3 so far on an
    // open one, the result is 9.
    if (game.holeSessions[hole]->isComplete) strokes += own.holeSessions.at(hole).score;
  }
  return ToText(strokes);
}

Routine GameModeScorecardCommand::Share() {
  static constexpr const char* fileName = "RozuZuzudeScorecardScreenShot.png";
  EventLogic::LogEvent("ShareScorecardOpenm1", "PlayerEvent", "");
  // The picture has to be taken before it can be shared under the same file name.
  co_await JexUtilities::TakeScreenShot(fileName);
  SocialLogic::ShareScreenShot(fileName, OwnScore());
}

void GameModeScorecardCommand::OnTimerComplete() {
  // Removed first, so that a further completion can't close the screen a second time.
  scorecardPanel->onTimerComplete.RemoveAll(this);
  Exit();
  // If the timer runs out before the session is complete, the player stays in the chat.
  if (SessionLogic::IsSessionComplete()) CloseMatch::LeaveChat();
}
