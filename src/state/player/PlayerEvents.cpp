/*
 * Applies pushed events to the player's record and to the running game. HandleOnEventReceived
 * tests the event's type and passes it on, ignoring other types; battle events enter through their
 * own handler. Without a player or a running game, the matching handler does nothing.
 */
#include "net/events/PlayerEvents.h"

#include "net/events/ClubEvents.h"
#include "net/transport/ClientSession.h"
#include "shop/gear/PowerUpLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace PlayerLogic {
static void TakePowerUps(const PowerUpChangedEvent& event) {
  const auto player = CurrentPlayer();
  if (!player) return;
  // The event carries the whole list, so it replaces the old items instead of being merged with
  // them.
  player->powerUpItems = PowerUpLogic::CreatePowerUpItems(event.PowerUpItems());
  player->PlayerUpdate();
}
void UpdateEquippedBallSet(const EquippedBallSetChangedEvent& event) {
  const auto& game = ClientSession::Instance().activeGameSession;
  if (!game || !game->activePlayerGameSession) return;
  BallSetItem& ballSet = game->activePlayerGameSession->equippedBallSet;
  // Cleared first, so that fields which the event doesn't set can't linger from the previous ball.
  ballSet = {};
  ballSet.id = event.ballId;
  ballSet.ballCount = event.ballCount;
  ballSet.revision = event.ballRevision;
  ballSet.degradation = event.ballDegradation;
}
void HandleOnEventReceived(const BaseEvent& event) {
  if (const auto* powerUps = event.As<PowerUpChangedEvent>()) TakePowerUps(*powerUps);
  if (const auto* balls = event.As<EquippedBallSetChangedEvent>()) UpdateEquippedBallSet(*balls);
}
void HandleBattleActiveEvent(const ClubClashEvent& event) {
  if (const auto& player = CurrentPlayer()) player->currentBattleId = event.countryClubBattleId;
}
}  // namespace PlayerLogic
