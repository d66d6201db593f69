/*
 * Receives the pushed events between `ListenToEvents` and `IgnoreEvents` and sends each to a
 * handler chosen by its type. Some handlers change the player or the session directly, others pass
 * the event on to `PlayerLogic` or `FriendsLogic`, and a few raise an event for listeners. News
 * that has to wait for a suitable moment is stored in the `untold` values instead.
 */
#include "state/session/PushedEvents.h"

#include "net/events/ClubEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/events/ReactTo.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "social/FriendsLogic.h"
#include "social/chat/ChatMessage.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionMessages.h"
#include "tournaments/TournamentRoundClosedEvent.h"

namespace SessionLogic {
// Chat belongs to a running game, so without one the message is dropped and only a breadcrumb
// remains. Otherwise it is stored before listeners are told, so that they already find it in
// `chatMessages`.
static void AddChatMessage(const PublicMessageEvent& event) {
  ClientSession& session = ClientSession::Instance();
  if (!session.activeRavorerGame) {
    ErrorTrackingManager::LeaveBreadcrumb(
        "SessionLogic::OnEventReceived - null activeRavorerGame; PublicMessageEvent ignored");
    return;
  }
  const auto message = std::make_shared<ChatMessage>(event, false);
  session.chatMessages.push_back(message);
  onChatMessageAdded->Raise(*message);
}

static void OnEventReceived(const BaseEvent& event) {
  // The shared pointer keeps the player alive while the handlers below use it by reference.
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player) return;  // the profile is being loaded
  ReactTo(
      event, "SessionLogic.OnEventReceived",
      [](const CreditBalanceChangedEvent& balance) { PlayerLogic::SetCreditBalance(balance.credits); },
      [](const CoinBalanceChangedEvent& balance) { PlayerLogic::SetCoinBalance(balance.coins); },
      [&](const UserInfoChangeEvent& change) {
        player->age = change.age;
        player->ageStatus = change.ageStatus;
        player->region = change.region;
        player->subRegion = change.subRegion;
      },
      [](const PowerUpChangedEvent& change) { PlayerLogic::HandleOnEventReceived(change); },
      [](const ClubClashEvent& clash) { PlayerLogic::HandleBattleActiveEvent(clash); },
      [&](const BattleClosedEvent& battle) {
        // The members are set before `PlayerUpdate`, so that it works with the new values.
        player->currentBattleId.clear();
        player->passCount = battle.passCount;
        player->PlayerUpdate();
      },
      [](const TurfWarEndEvent& end) { *untoldTurfWarEnd = std::make_shared<const TurfWarEndEvent>(end); },
      [](const TournamentRoundClosedEvent& closed) {
        *untoldClosedRound = std::make_shared<const TournamentRoundClosedEvent>(closed);
      },
      [](const EquippedBallSetChangedEvent& change) { PlayerLogic::HandleOnEventReceived(change); },
      [](const NewLevelMessageEvent& news) { CheckForOutdatedLevelMessages(news.newLevelMessages); },
      [](const NewTierMessageEvent& news) { AddNewTierMessages(news.newTierMessages); },
      [](const NewUrgentMessageEvent& news) {
        // The id is added first, so that it is already pending when listeners react.
        PlayerLogic::AddPendingMessageId(news.messageId, true);
        onUrgentMessage->Raise();
      },
      [](const PlayerConsentRequiresActionEvent&) { ClientSession::Instance().shouldDisplayPlayerConsent = true; },
      [](const PublicMessageEvent& message) { AddChatMessage(message); },
      [](const BuddyEvent& change) {
        // `FriendsLogic` goes first, so that listeners of `onFriendEvent` run after it has handled
        // the change.
        FriendsLogic::HandleBuddyEvent(change);
        onFriendEvent->Raise(BuddyItem(change));
      },
      [](const PresenceEvent& presence) { FriendsLogic::HandlePresenceEvent(presence); });
}

// Owns the object to which the subscription is tied.
static ProcessWide<Ref<Object>> listener;

// Replacing the object ends the previous subscription, so repeated calls don't handle an event
// twice.
void ListenToEvents() {
  *listener = New<Object>();
  RavorerRequestHandler::Instance().onEventReceived.Add(&**listener, OnEventReceived);
}
void IgnoreEvents() { *listener = nullptr; }
}  // namespace SessionLogic
