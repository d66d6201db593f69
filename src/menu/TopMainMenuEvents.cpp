// What the main menu does about news that come while the player is in the menus.
#include "account/care/SaveAccountPromptCommand.h"
#include "clubs/CCLogic.h"
#include "core/events/ApplicationEventManager.h"
#include "events/EventDeepLinks.h"
#include "events/UpdateTurfWarCommand.h"
#include "events/turfwar/TurfWarEndedCommand.h"
#include "menu/SystemMessageCommand.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "menu/links/FeatureEnds.h"
#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"
#include "net/events/SocialEvents.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "social/SocialDeepLinks.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

void TopMainMenuCommand::ListenToHeader() {
  const auto header = HeaderCommand::Create(nullptr);
  header->onButtonPushed = [menu = Weak<TopMainMenuCommand>(this)](const DeepLinkPtr& link) {
    if (menu) menu->DispatchDeepLink(link);  // the header stays when the menu goes
  };
  // Looks up activeCommand when the event fires, so the lock reaches whatever is in front then.
  // Before home exists there is nothing to lock.
  header->OnDisplayBoost.Add(this, [this](bool isShown) {
    if (activeCommand) activeCommand->SetLockInput(isShown);
  });
  header->OnMembershipRenewal.Add(this, [this](const PowerUpDef& membership) {
    *ZazUrazLogic::deepLinkedPromoAsset =
        std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_ItemById, membership.id);
    *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::LinkedPromoAsset;
    // The link itself names no item. The store's target travels through the two shared variables
    // above, which therefore have to be filled before the dispatch.
    DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
  });
}
void TopMainMenuCommand::ListenToEvents() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &TopMainMenuCommand::OnRavorerEventReceived);
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData& data) {
    // Other state changes, such as a contest that ends, pass through the same event and are
    // ignored here.
    if (!CCLogic::TurfWarEnabled() || data.state != TurfWarData::TurfWarState::Active) return;
    const auto notice = std::make_shared<ClashNotificationEndDeepLink>();
    notice->data = data;
    OnContestBegins(notice);
  });
  OptionsLogic::OnAvatarGenderChange->Add(this, &TopMainMenuCommand::OnAvatarGenderChange);
  CCLogic::OnClubEventExpired->Add(this, &TopMainMenuCommand::UpdateClubContest);
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this, &TopMainMenuCommand::OnSaveAccountDisplay);
  InvitationManager::onInviteEvents->Add(this, &TopMainMenuCommand::OnInvitation);
  ApplicationEventManager::onDeepLink->Add(this, &TopMainMenuCommand::DispatchDeepLink);
  TurfWarEndedCommand::ShowUntold(this);
  // Comes after the onDeepLink handler is in place, to pick up a link that arrived before anyone
  // listened. With none waiting, the null link is ignored.
  DispatchDeepLink(DeepLinkReceiver::TakeWaitingDeepLink());
}

// ---- Clubs
static void Decline(BaseCommand* parent, const CountryClubInvitationEvent& invitation) {
  // Declining uses the same request as accepting, with false as the answer.
  const auto refusal = New<AcceptCountryClubInvitationRequest>(invitation.invitationCode, false);
  // The player was never shown this invitation, so neither progress nor a failure may appear on
  // screen.
  SendBehind(parent, refusal, {.showProgress = false, .showFailureMessage = false, .allowCancel = CancelFlags::Never});
}

void TopMainMenuCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  // A lambda called inside the branches, so that only events handled here leave a breadcrumb.
  const auto leaveBreadcrumb = [&] {
    ErrorTrackingManager::LeaveEventBreadcrumb("TopMainMenuCommand.OnRavorerEventReceived", event);
  };
  if (const auto* invitation = event.As<CountryClubInvitationEvent>()) {
    leaveBreadcrumb();
    // In device mode the invitation is neither handled nor declined.
    if (isDeviceMode) return;
    // Who is in a club has no use for another one's invitation.
    if (!PlayerLogic::InCountryClub() || invitation->type == CountryClubInvitationEvent::Type::MemberRequest) {
      // A MemberRequest gets here even if the player is in a club. For a club member, each other
      // type goes to Decline.
      CCLogic::HandleCCInvitationEvent(*invitation);
    } else {
      Decline(this, *invitation);
    }
  } else if (const auto* clash = event.As<ClubClashEvent>()) {  // the session has noted it
    leaveBreadcrumb();
    const auto notice = std::make_shared<ClashNotificationEndDeepLink>();
    notice->clashEvent = *clash;
    if (!isDeviceMode) OnContestBegins(notice);
  } else if (event.As<TurfWarEvent>()) {
    leaveBreadcrumb();
    // The event's content isn't used: it only triggers an update, and UpdateClubContest makes the
    // device-mode test itself.
    UpdateClubContest();
  } else if (const auto* end = event.As<TurfWarEndEvent>()) {
    leaveBreadcrumb();
    // Not tied to the device mode, unlike the three branches above.
    TurfWarEndedCommand::ShowOnce(this, *end);
  }
}
void TopMainMenuCommand::OnContestBegins(const DeepLinkPtr& notice) {
  const HeaderCommand* header = HeaderCommand::Instance();
  // An open header screen counts as busy although activeCommand is still home. A notice that comes
  // at such a time is dropped, not kept for later.
  const bool isBusy = !IsAtHome() || (header && header->HasScreen());
  if (!isBusy) DispatchDeepLink(notice);  // nobody is called away from what they are doing
}
void TopMainMenuCommand::UpdateClubContest() {
  if (!SwingDeviceManager::IsDeviceMode()) UpdateTurfWarCommand::Create(this)->RunAndDestroy();
}

// ---- Invitations
void TopMainMenuCommand::OnInvitation(const std::shared_ptr<Invitation>& invitation) {
  if (invitation->type == Invitation::Type::Expired) {
    // An expired invitation is answered in the background, with the quit reason it carries, and
    // shows no banner.
    StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(this), invitation->actorSessionId,
                                                          invitation->quitReason,
                                                          InvitationManager::Quitting::BehindThem));
  } else if (invitation->type == Invitation::Type::Invite_Client && !invitationBanner) {
    // Reached only while no banner is held, so a second invitation doesn't push the first one
    // aside.
    ShowInvitationBanner(invitation);
  }
}
void TopMainMenuCommand::ShowInvitationBanner(const std::shared_ptr<Invitation>& invitation) {
  invitationBanner = MPBannerNotificationCommand::Create(this, invitation);
  invitationBanner->onComplete.Add(this, [this](BaseCommand* banner) {
    // The result is read before the banner is destroyed in the next line, because both names refer
    // to the same command.
    const bool isOpened = invitationBanner->result == MPBannerNotificationCommand::Result::OpenInvite;
    banner->Destroy();
    if (isOpened) DispatchDeepLink(std::make_shared<InvitesDeepLink>());
  });
  // Runs only after the handler is attached, so even a banner that completes at once is handled.
  invitationBanner->Run();
}

// ---- Prompts and messages
void TopMainMenuCommand::OnSaveAccountDisplay(bool isShown) {
  const BaseCommand* front = activeCommand;
  const bool staysBehind =
      dynamic_cast<const TopMenuPlayCommand*>(front) || dynamic_cast<const ShowProfileCommand*>(front) ||
      dynamic_cast<const FriendsCommand*>(front) || dynamic_cast<const SaveAccountPromptCommand*>(front);
  // With one of these in front, neither the showing nor the hiding of the prompt touches it.
  if (staysBehind) return;
  isShown ? SuspendMany({activeCommand}) : ResumeMany({activeCommand});
}

// One after the other, however many arrive meanwhile.
void TopMainMenuCommand::OnUrgentMessage() {
  // Later messages only raise the count, which the running loop tests again after each round.
  if (++urgentMessages == 1) StartRoutine(ShowUrgentMessages());
}
Routine TopMainMenuCommand::ShowUrgentMessages() {
  while (!homeMenuCommand || !homeMenuCommand->IsLoaded()) co_await NextFrame();
  if (!SystemMessageCommand::HasUrgentMessage()) {  // home has shown it on its way
    // The count must return to 0 on this early exit too, or the test for 1 in OnUrgentMessage
    // would never succeed again.
    urgentMessages = 0;
    co_return;
  }
  const bool beganAtHome = IsAtHome();
  // One that isn't running has made way for a screen of its own, and comes back after that.
  const bool isFrontRunning = activeCommand && activeCommand->IsRunning();
  // Holds on to the suspended command itself, so the same one is resumed even if activeCommand has
  // changed by then.
  const Ref<BaseCommand> front = isFrontRunning ? activeCommand : nullptr;
  beganAtHome ? SuspendHome() : SuspendMany({front});
  DeepLinkPtr link;
  for (; urgentMessages > 0 && !link; --urgentMessages) {
    const auto messages = SystemMessageCommand::Create(this);
    messages->urgentMessagesOnly = true;
    co_await Call(messages);
    link = messages->deepLink;
  }
  // A link ends the loop early. With a count of 3 and a link in the first message, the loop stops
  // at 2, and this reset drops the two remaining rounds.
  urgentMessages = 0;
  // Whatever was in front comes back; where a message leads opens over it.
  if (!beganAtHome) {
    ResumeMany({front});
  } else if (!link && IsAtHome()) {
    co_await ResumeHome();
  }
  // Dispatched after the resume above, so that the feature behind is running again when RunFeature
  // decides whether to replace it or to ask.
  if (link) DispatchDeepLink(link);
}
