#include "chance/Deeds.h"

#include "net/api/game/GameSetupRequest.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

static bool Counts(const GameSession& game) {
  const auto& setup = game.gameSetupRequest;
  const bool isStrokePlay =
      game.gameType == GameType::StrokePlay || game.gameType == GameType::MatchPlay || game.gameType == GameType::Skins;
  return isStrokePlay && setup && (setup->gameMode == GameMode::Ranked || !game.coinsEntryFee.empty());
}

void Deeds::Watch(const std::string& player) {
  const auto& game = ClientSession::Instance().activeGameSession;
  const auto current = PlayerLogic::CurrentPlayer();
  if (!game || !current || current->username != player || !Counts(*game)) return;
  const auto own = game->FindPlayerGameSessionByPlayerId(current->userId);
  if (!own) return;
  for (std::size_t i = 0; i < std::min(own->holeSessions.size(), game->holeSessions.size()); ++i) {
    const PlayerHoleSession& played = own->holeSessions[i];
    const HoleSession& hole = *game->holeSessions[i];
    const auto last = played.GetLastShotResult();
    const bool isHoled = played.isComplete && !played.isConceded && last && last->isInCup && !last->isMulligan;
    if (!isHoled || hole.isTieBreakHole || hole.isExtraHole || !hole.holeDef) continue;
    if (played.score > 0 && played.score < hole.holeDef->holeData.par)
      holesUnderPar.insert(game->gameId + '/' + ToText(int(i)));
  }
}

std::string Deeds::Compare(const Account::Sums& before, const Account::Sums& now) const {
  for (const auto& [name, sum] : before) {
    const bool isGoal = name.starts_with("goal ");  // expired goals are deleted
    const auto known = now.find(name);
    if (known == now.end() && isGoal) continue;
    const double value = known == now.end() ? 0 : known->second;
    if (value < sum) return name + " has fallen from " + ToText(sum) + " to " + ToText(value);
  }
  for (const char* name : {"figures under par", "achieved under par"}) {
    const auto at = [&](const Account::Sums& sums) { return sums.contains(name) ? sums.at(name) : 0; };
    const double more = at(now) - at(before), seen = double(holesUnderPar.size());
    if (more < seen) return std::string(name) + ": " + ToText(seen) + " holes were played, " + ToText(more) + " count";
  }
  return {};
}
