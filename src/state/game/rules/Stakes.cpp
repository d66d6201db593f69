/*
 * Decides which messages about the stakes of the next shot the play screen may show, reading the
 * shared game state and storing nothing. The final-hole check calls the dormie check, so an early
 * match-play decision and the last hole of the round lead to the same message.
 */
#include "core/config/MobileConfigRepository.h"
#include "net/records/NextShotPotential.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"

namespace GameLogic {
// `InGame` is tested first, before `Game()` is read. The message needs an unplayed hole, so it
// ends with the player's first recorded shot. In a game of 9 holes it appears at index 8, or
// earlier when the dormie check holds.
bool ShouldDisplayFinalHoleMessage() {
  if (!SessionLogic::InGame() || IsTieBreakerShot() || IsInPracticePutting() || IsWinnerCircleGame()) return false;
  const GameSession& game = Game();
  const int holes = int(game.holeSessions.size());
  if (holes == 1 || game.gameType == GameType::FteDrivingRange) return false;
  const auto own = LocalMultiplayerSession();
  return own && game.CurrentHoleOf(*own).IsUnplayed() && (ShouldDisplayDormie() || game.currentHoleIndex == holes - 1);
}

bool ShouldDisplayDormie() {
  // `abs` makes this hold for the leader and the trailing player alike. A difference of -2 with 3
  // unfinished holes gives 3 == 2 + 1: if the leader takes one more, the lead is 3 with 2 holes
  // left.
  return IsMatchPlay() &&
         ActiveSession().GetNumberOfUnfinishedHoles() == std::abs(ActiveSession().matchPlayScoreDifferential) + 1;
}

NextShotPotential GetNextShotPotential() {
  const auto& room = ClientSession::Instance().activeRavorerGame;
  // Without a room or a matching actor `next` is null, and the result is `None`. The same goes for
  // another player's turn.
  const auto next = room ? RavorerLogic::FindActorByNum(*room, Game().nextUserActorNum) : nullptr;
  return next && PlayerLogic::PlayerIsYou(next->userId) ? Game().nextShotPotential : NextShotPotential::None;
}

bool NextShotPotentialEnabled() { return MobileConfigRepository::Vars().multiplayer.nextShotPotentialDisplayEnabled; }
}  // namespace GameLogic
