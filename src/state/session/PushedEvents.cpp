#include "state/session/PushedEvents.h"

#include "net/events/ClubEvents.h"
#include "net/events/PlayerEvents.h"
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
static void Handle(const CreditBalanceChangedEvent& event, Player&) { PlayerLogic::SetCreditBalance(event.credits); }
static void Handle(const CoinBalanceChangedEvent& event, Player&) { PlayerLogic::SetCoinBalance(event.coins); }
static void Handle(const UserInfoChangeEvent& event, Player& player) {
  player.age = event.age;
  player.ageStatus = event.ageStatus;
  player.region = event.region;
  player.subRegion = event.subRegion;
}
static void Handle(const PowerUpChangedEvent& event, Player&) { PlayerLogic::HandleOnEventReceived(event); }
static void Handle(const EquippedBallSetChangedEvent& event, Player&) { PlayerLogic::HandleOnEventReceived(event); }
static void Handle(const ClubClashEvent& event, Player&) { PlayerLogic::HandleBattleActiveEvent(event); }
static void Handle(const BattleClosedEvent& event, Player& player) {
  player.currentBattleId.clear();
  player.passCount = event.passCount;
  player.PlayerUpdate();
}
static void Handle(const TurfWarEndEvent& event, Player&) {
  *untoldTurfWarEnd = std::make_shared<const TurfWarEndEvent>(event);
}

static void Handle(const TournamentRoundClosedEvent& event, Player&) {
  *untoldClosedRound = std::make_shared<const TournamentRoundClosedEvent>(event);
}

static void Handle(const NewLevelMessageEvent& event, Player&) {
  CheckForOutdatedLevelMessages(event.newLevelMessages);
}
static void Handle(const NewTierMessageEvent& event, Player&) { AddNewTierMessages(event.newTierMessages); }
static void Handle(const NewUrgentMessageEvent& event, Player&) {
  PlayerLogic::AddPendingMessageId(event.messageId, true);
  onUrgentMessage->Raise();
}
static void Handle(const PlayerConsentRequiresActionEvent&, Player&) {
  ClientSession::Instance().shouldDisplayPlayerConsent = true;
}

static void Handle(const PublicMessageEvent& event, Player&) {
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
static void Handle(const BuddyEvent& event, Player&) {
  FriendsLogic::HandleBuddyEvent(event);
  onFriendEvent->Raise(BuddyItem(event));
}
static void Handle(const PresenceEvent& event, Player&) { FriendsLogic::HandlePresenceEvent(event); }

template <class T>
static bool HandleIf(const BaseEvent& event, Player& player) {
  const T* known = event.As<T>();
  if (!known) return false;
  ErrorTrackingManager::LeaveEventBreadcrumb("SessionLogic.OnEventReceived", event);
  Handle(*known, player);
  return true;
}
template <class... Events>
static void HandleAnyOf(const BaseEvent& event) {
  const auto player = PlayerLogic::CurrentPlayer();  // null while the profile is being loaded
  if (player) (HandleIf<Events>(event, *player) || ...);
}

static ProcessWide<Ref<Object>> listener;

void ListenToEvents() {
  *listener = New<Object>();
  RavorerRequestHandler::Instance().onEventReceived.Add(
      &**listener,
      HandleAnyOf<CreditBalanceChangedEvent, CoinBalanceChangedEvent, UserInfoChangeEvent, PowerUpChangedEvent,
                  ClubClashEvent, BattleClosedEvent, TurfWarEndEvent, TournamentRoundClosedEvent,
                  EquippedBallSetChangedEvent, NewLevelMessageEvent, NewTierMessageEvent, NewUrgentMessageEvent,
                  PlayerConsentRequiresActionEvent, PublicMessageEvent, BuddyEvent, PresenceEvent>);
}
void IgnoreEvents() { *listener = nullptr; }
}  // namespace SessionLogic
