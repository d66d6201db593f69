/*
 * Fills a scorecard panel during a game by combining the loaded round result with the holes played
 * since. Start makes the command and its panel, notes the round and runs the command. Once the
 * active shootout is loaded, RunShootoutsCommand looks up the result, lets MergeGameInto add the
 * game's holes and fills the panel.
 */
#include "events/shootouts/scorecard/ShootoutsScorecardCommand.h"

#include <ranges>

#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "events/shootouts/scorecard/ShootoutsScorecardPanel.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"

Ref<ShootoutsScorecardPanel> ShootoutsScorecardCommand::Start(BaseCommand* scorecard) {
  const ShootoutsSelectedGameModel& round = GameLogic::Game().inGameShootoutsNavSession->model;
  const auto command = CreateShootoutsRootCommand<ShootoutsScorecardCommand>(scorecard, round.shootoutId);
  // Owned by the outer scorecard, so the panel can outlive this command.
  command->shootoutsScorecardPanel = scorecard->Own(CreateShootoutsScorecardPanel());
  // The round and its cycle must be set before Run, as the result is looked up by both.
  command->roundNumber = round.round.number;
  command->roundCycle = round.roundCycle;
  command->Run();
  // Returned while the data may still be loading, so don't count on a filled panel.
  return command->shootoutsScorecardPanel;
}
RoutineOf<bool> ShootoutsScorecardCommand::GetDependencies() { return Need<ShootoutsLoadActiveCommand>(); }

void MergeGameInto(ShootoutPlayerResults::Result& result, const GameSession& game) {
  auto& scores = result.scores;
  // The game's holes go in from the first entry without a score: with 3 scored, the game's first
  // hole becomes the fourth entry.
  const auto open = std::ranges::find_if(scores, [](const auto& one) { return one.score < 1; });
  auto next = open;
  // Without a tiebreaker hole
  const auto holes = std::size_t(std::max(game.inGameShootoutsNavSession->model.holeCount, 0));
  for (const PlayerHoleSession& hole : GameLogic::LocalMultiplayerSession()->holeSessions | std::views::take(holes)) {
    // Stops at the first unfinished hole, so the filled entries have no gaps, and at the end of
    // the list.
    if (next == scores.end() || !hole.isComplete || hole.score < 1) break;
    // Index within the game, not the round: 0 for that fourth entry.
    const auto at = std::size_t(next - open);
    next->par = game.holeSessions.at(at)->holeDef->holeData.par;
    next->score = hole.score;
    next->parScore = next->score - next->par;
    ++next;
  }
  result.holesPlayed = std::int32_t(next - scores.begin());
  // Counted anew over the entries before `next`, so holes from before this game are included.
  result.totalScore = result.totalParScore = 0;
  for (auto score = scores.begin(); score != next; ++score) {
    result.totalScore += score->score;
    result.totalParScore += score->score - score->par;
  }
}

Routine ShootoutsScorecardCommand::RunShootoutsCommand() {
  auto& results = GetShootoutsModel()->activeShootoutData->shootoutPlayerResults;
  auto* result = const_cast<ShootoutPlayerResults::Result*>(results.FindResult(roundNumber, roundCycle));
  if (!result) co_return shootoutsScorecardPanel->Hide(true);
  // A completed game isn't merged; the result is shown as it was loaded.
  if (GameLogic::HasGameSession() && GameLogic::Game().IsShootouts() && !GameLogic::Game().isComplete) {
    MergeGameInto(*result, GameLogic::Game());
  }
  ShootoutsComponentVisitor visitor;
  shootoutsScorecardPanel->Init(visitor, shootoutsNavSession, roundNumber, *result);
  co_await NextFrame();
}
