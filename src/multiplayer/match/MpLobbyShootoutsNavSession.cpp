/*
 * Builds the description of a shootout round that accompanies a game through the lobby. One
 * factory starts from a game being resumed, the other from the player's current state in the
 * shootout. Both look up round and phase, give null when something is missing, and share Describe
 * for the common fields. The hole count is set afterwards, since each factory has its own source
 * for it.
 */
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"

#include "events/shootouts/model/ShootoutsLogic.h"
#include "net/records/ResumeGameData.h"

using SessionPtr = std::shared_ptr<MpLobbyShootoutsNavSession>;

namespace {
using Phase = ShootoutsTimerPool::Phase;

ShootoutsSelectedGameModel Describe(const GetShootoutResponse& reply, const ShootoutData::Round& round,
                                    const Phase& phase) {
  const ShootoutData& shootout = reply.shootout;
  ShootoutsSelectedGameModel model;
  model.shootoutId = shootout.id;
  model.name = shootout.name;
  model.theme = ShootoutsLogic::GetTheme(shootout);
  model.round = round;
  model.roundCycle = phase.roundCycle;
  model.holesPlayedCount = reply.shootoutPlayerResults.playerState.holesPlayedCount;
  // For an active phase this is the time it ends, for another phase the time it starts.
  model.currentPlayablePhaseUtc = phase.type == Phase::Type::Active ? phase.end : phase.start;
  return model;
}
}  // namespace

SessionPtr MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(const GetShootoutResponse& reply,
                                                                        const ResumeGameData& resumed) {
  if (!resumed.shootout) return nullptr;
  const auto& game = *resumed.shootout;
  const auto* section = reply.shootout.FindSection(game.sectionId);
  // A missing section yields a null round, which the check below turns into a null result.
  const auto* round = section ? section->FindRound(game.roundNumber) : nullptr;
  const ShootoutsTimerPool timerPool(reply);
  const Phase* phase = timerPool.FindPhase(game.roundNumber, game.roundCycle);
  // Only an ended phase rules out resuming; one that is not active for another reason passes.
  if (!round || !phase || phase->type == Phase::Type::Ended) return nullptr;
  const auto session = std::make_shared<MpLobbyShootoutsNavSession>();
  session->model = Describe(reply, *round, *phase);
  session->model.holeCount = game.numOfHoles;
  return session;
}

SessionPtr MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(const ShootoutsModel& model,
                                                                        const std::string& shootoutBlock) {
  if (!model.activeShootoutData) return nullptr;
  const GetShootoutResponse& reply = *model.activeShootoutData;
  const auto* round = model.FindPlayerRound();
  const auto* room = model.FindActiveShootoutSectionRiskPool();
  const auto holes = room ? room->HoleCount() : std::nullopt;
  const auto phase = model.GetActivePhase();
  // A new game needs an active phase of the player's own round. The hole count must be known too,
  // because it is dereferenced below.
  if (!round || !holes || !phase || phase->type != Phase::Type::Active || phase->roundNumber != round->number) {
    return nullptr;
  }

  const auto session = std::make_shared<MpLobbyShootoutsNavSession>();
  session->model = Describe(reply, *round, *phase);
  session->model.shootoutBlock = shootoutBlock;
  session->model.holeCount = *holes;
  return session;
}
