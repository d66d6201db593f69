#include "menu/TopFooterNavCommand.h"

#include "clubs/CountryClubDeepLinks.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/session/PushedEvents.h"
#include "engine/device/Application.h"
#include "menu/TopFooterNavPanel.h"
#include "net/transport/ClientSession.h"
#include "net/transport/RavorerRequestHandler.h"
#include "options/OptionsDeepLink.h"
#include "player/PlayerLogic.h"
#include "progression/GoalsConfig.h"
#include "services/EarnCreditsDeepLink.h"
#include "services/EventLogic.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/BonusLogic.h"
#include "shop/promotions/BonusMenuDeepLink.h"
#include "social/FriendsLogic.h"
#include "social/Invitation.h"
#include "social/ItemInboxRepositoryManager.h"
#include "social/SocialDeepLinks.h"
#include "ui/ClickListener.h"

void TopFooterNavCommand::OnRun() {
  panel = Own(CreateFooterPanel());
  SessionLogic::onFriendEvent->Add(this, &TopFooterNavCommand::OnFriendEvent);
  RavorerRequestHandler::Instance().onEventReceived.Add(this,
                                                        [this](const BaseEvent&) { SetCountryClubNotifications(); });
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData&) { SetCountryClubNotifications(); });
  if (const auto player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, [this](Player&) { SetDailyBonusNotification(); });
  }
  OnResume();
}

void TopFooterNavCommand::OnSuspend() {
  if (clickLoop) clickLoop->Stop();
  Animate(panel->OutAnimation());
}
void TopFooterNavCommand::OnResume() {
  Animate(panel->InAnimation());
  if (clickLoop) clickLoop->Stop();
  clickLoop = StartRoutine(ClickLoop());
  UpdateTabs();
}
void TopFooterNavCommand::Animate(Routine next) {
  if (movement) movement->Stop();
  movement = StartRoutine(std::move(next));
}

Routine TopFooterNavCommand::ClickLoop() {
  const auto clicks = panel->CreateClickListener();
  while (true) {
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked == panel->buttonQuitApp->gameObject) {
      co_await AskToQuit();
    } else if (const auto link = LinkOf(clicked)) {
      if (onButtonPushed) onButtonPushed(link);
      co_return;
    }
  }
}
static int PendingInvites() {
  const auto& invitations = ClientSession::Instance().invitations;
  return int(std::count_if(invitations.begin(), invitations.end(), [](const auto& invitation) {
    return invitation->type == Invitation::Type::Invite_Client || invitation->isRematch;
  }));
}
DeepLinkPtr TopFooterNavCommand::LinkOf(const GameObject* clicked) const {
  if (clicked == panel->buttonZazUraz->gameObject) {
    EventLogic::LogTopShopNavigationEvent("ZazurazClicked", "MainMenuFooter");
    return std::make_shared<ZazUrazDeepLink>();
  }
  if (clicked == panel->buttonFriends->gameObject) {
    if (PendingInvites() > 0) return std::make_shared<InvitesDeepLink>();
    return std::make_shared<FriendsDeepLink>();
  }
  if (clicked == panel->buttonOptions->gameObject) return std::make_shared<OptionsDeepLink>();
  if (clicked == panel->buttonDailyBonus->gameObject) return std::make_shared<BonusMenuDeepLink>();
  if (clicked == panel->buttonCountryClubs->gameObject) return std::make_shared<CountryClubsDeepLink>();
  if (clicked == panel->buttonFreeCredits->gameObject) return std::make_shared<EarnCreditsDeepLink>();
  return nullptr;
}
Routine TopFooterNavCommand::AskToQuit() {
  const auto question = co_await Call(QuitApplicationCommand::Create(this));
  if (question->result == QuitApplicationCommand::CommandResult::Quit) Application::Quit();
}

void TopFooterNavCommand::OnFriendEvent(const BuddyItem& item) {
  if (item.type == BuddyItem::Type::Requests) SetFriendRequests();
}
void TopFooterNavCommand::UpdateTabs() {
  SetFriendRequests();
  SetCountryClubNotifications();
  SetDailyBonusNotification();
}
void TopFooterNavCommand::SetFriendRequests() {
  const int invites = PendingInvites();
  panel->SetFriendsLabel(invites);
  panel->ToggleFriendNotification(invites + FriendsLogic::NumPendingFriends() > 0);
}
void TopFooterNavCommand::SetCountryClubNotifications() {
  const bool isInvited = !PlayerLogic::InCountryClub() && !ClientSession::Instance().countryClubInvitations.empty();
  const GoalsConfig& goals = GoalsConfig::Instance();
  panel->ToggleCountryClubNotification(isInvited || goals.lastClaimedCCMilestone);
}
void TopFooterNavCommand::SetDailyBonusNotification() {
  const auto player = PlayerLogic::CurrentPlayer();
  const bool hasSpins = player && (player->coinSpinCount > 0 || player->coinScratcherCount > 0);
  panel->ToggleDailyBonusNotification(ItemInboxRepositoryManager::GetInboxMailCount() > 0 || hasSpins ||
                                      *BonusLogic::isAchievementsReadyToClaim || *BonusLogic::isGoalsReadyToClaim);
}
