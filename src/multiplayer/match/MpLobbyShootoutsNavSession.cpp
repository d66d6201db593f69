#include "multiplayer/match/MpLobbyShootoutsNavSession.h"

#include "events/ShootoutsModel.h"
#include "net/records/ResumeGameData.h"
#include "state/game/rules/GameEventHandlers.h"

using SessionPtr = std::shared_ptr<MpLobbyShootoutsNavSession>;

namespace {
// The phase in which a round can be played now, by this device's clock: the server's may differ.
std::optional<ShootoutData::Phase> FindOpenPhase(const GetShootoutResponse& reply) {
  const TimeSpan difference = reply.utcReference - reply.shootout.utcReference;
  const DateTime now = DateTime::UtcNow();
  for (ShootoutData::Phase phase : reply.shootout.phases) {
    phase.utcStart = phase.utcStart + difference;
    phase.utcEnd = phase.utcEnd + difference;
    if (phase.utcStart <= now && now < phase.utcEnd) return phase;
  }
  return std::nullopt;
}

ShootoutsSelectedGameModel Describe(const GetShootoutResponse& reply, const ShootoutData::Round& round,
                                    const ShootoutData::Phase& phase) {
  const ShootoutData& shootout = reply.shootout;
  ShootoutsSelectedGameModel model;
  model.shootoutId = shootout.id;
  model.name = shootout.name;
  model.theme = shootout.theme.empty() ? "FirstTournament" : shootout.theme;
  model.round = round;
  model.roundCycle = phase.roundCycle;
  model.holesPlayedCount = reply.shootoutPlayerResults.playerState.holesPlayedCount;
  model.currentPlayablePhaseUtc = phase.utcEnd;
  return model;
}
}  // namespace

SessionPtr MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(const GetShootoutResponse& reply,
                                                                        const ResumeGameData& resumed) {
  if (!resumed.shootout) return nullptr;
  const auto& game = *resumed.shootout;
  const auto* section = reply.shootout.FindSection(game.sectionId);
  const auto* round = section ? section->FindRound(game.roundNumber) : nullptr;
  const auto phase = FindOpenPhase(reply);
  if (!round || !phase || phase->roundNumber != game.roundNumber || phase->roundCycle != game.roundCycle) {
    return nullptr;
  }
  const auto session = std::make_shared<MpLobbyShootoutsNavSession>();
  session->model = Describe(reply, *round, *phase);
  session->model.holeCount = game.numOfHoles;
  return session;
}

SessionPtr MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(const ShootoutsModel& model,
                                                                        const std::string& shootoutBlock) {
  if (!model.activeShootoutData) return nullptr;
  const GetShootoutResponse& reply = *model.activeShootoutData;
  const auto& player = reply.shootoutPlayerResults.playerState;
  const auto* section = reply.shootout.FindSection(player.sectionId);
  const auto* round = section ? section->FindRound(player.roundNumber) : nullptr;
  const auto phase = FindOpenPhase(reply);
  if (!round || !phase || phase->roundNumber != round->number) return nullptr;

  const auto& pools = GameLogic::RiskPools();
  const auto room = std::ranges::find(pools, section->riskPool, &RiskPool::name);
  const auto holes = room == pools.end() ? std::nullopt : room->HoleCount();
  if (!holes) return nullptr;

  const auto session = std::make_shared<MpLobbyShootoutsNavSession>();
  session->model = Describe(reply, *round, *phase);
  session->model.shootoutBlock = shootoutBlock;
  session->model.holeCount = *holes;
  return session;
}
