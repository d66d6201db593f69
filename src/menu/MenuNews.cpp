/*
 * Turns events from the server and from the player's state into links, dialogs and updates for the
 * main menu. Begin subscribes to them and must be given the menu first, since the handlers
 * dispatch through it. Notices of a new contest are dropped while the player is busy. When a club
 * event expires, a routine keeps asking the server for the state of the contest until it gets a
 * usable answer.
 */
#include "menu/MenuNews.h"

#include "clubs/CCLogic.h"
#include "core/text/DateTimeHelper.h"
#include "events/EventDeepLinks.h"
#include "events/UpdateTurfWarCommand.h"
#include "events/turfwar/TurfWarEndedCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderCommand.h"
#include "multiplayer/match/InvitationBanner.h"
#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"
#include "net/events/ReactTo.h"
#include "net/events/SocialEvents.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "social/SocialDeepLinks.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"

void MenuNews::Begin(TopMainMenuCommand* shownIn) {
  menu = shownIn;
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &MenuNews::OnRavorerEventReceived);
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData& data) {
    // The event reports each change of state, but just the start of a war is news here.
    if (!CCLogic::TurfWarEnabled() || data.state != TurfWarData::TurfWarState::Active) return;
    const auto notice = std::make_shared<ClashNotificationEndDeepLink>();
    notice->data = data;
    OnContestBegins(notice);
  });
  CCLogic::OnClubEventExpired->Add(this, [this] {
    isContestOver = true;
    // One follower at a time. If one is still running, setting the flag is enough, because its
    // loop tests the flag before it ends.
    if (!following || following->HasEnded()) following = StartRoutine(FollowClubContest());
  });
  invitations = gameObject->Add<InvitationBanner>();
  invitations->Begin(menu, [this](const auto& list) { menu->DispatchDeepLink(list); });
}

// Null before Begin has added the banner component.
MPBannerNotificationCommand* MenuNews::ShownInvitation() const { return invitations ? invitations->banner : nullptr; }

// ---- Clubs
static void Decline(BaseCommand* parent, const CountryClubInvitationEvent& invitation) {
  const auto refusal = New<AcceptCountryClubInvitationRequest>(invitation.invitationCode, false);
  // The player didn't ask for this refusal, so it shows neither progress nor failure.
  SendInBackground(parent, refusal,
                   {.showProgress = false, .showFailureMessage = false, .allowCancel = CancelFlags::Never});
}

void MenuNews::OnRavorerEventReceived(const BaseEvent& event) {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  // Picks the handler that fits the event's actual type. Invitations and clash notices are ignored
  // in device mode, and UpdateClubContest makes that test itself.
  ReactTo(
      event, "TopMainMenuCommand.OnRavorerEventReceived",
      [&](const CountryClubInvitationEvent& invitation) {
        if (isDeviceMode) return;
        // Members of a club automatically decline invitations from other clubs.
        if (!PlayerLogic::InCountryClub() || invitation.type == CountryClubInvitationEvent::Type::MemberRequest) {
          CCLogic::HandleCCInvitationEvent(invitation);
        } else {
          Decline(menu, invitation);
        }
      },
      [&](const ClubClashEvent& clash) {  // already stored by the session
        const auto notice = std::make_shared<ClashNotificationEndDeepLink>();
        notice->clashEvent = clash;
        if (!isDeviceMode) OnContestBegins(notice);
      },
      [this](const TurfWarEvent&) { UpdateClubContest(); },
      [this](const TurfWarEndEvent& end) { TurfWarEndedCommand::ShowOnce(menu, end); });
}
void MenuNews::OnContestBegins(const DeepLinkPtr& notice) {
  const HeaderCommand* header = HeaderCommand::Instance();
  // A missing header counts as one without an open screen, so the notice then depends on the menu
  // alone.
  const bool isBusy = !menu->IsAtHome() || (header && header->HasScreen());
  if (!isBusy) menu->DispatchDeepLink(notice);  // don't interrupt a busy player
}
static Ref<UpdateTurfWarCommand> CreateContestUpdate(BaseCommand* parent) {
  auto update = UpdateTurfWarCommand::Create(parent);
  update->options = inSilence;
  return update;
}
void MenuNews::UpdateClubContest() {
  if (!SwingDeviceManager::IsDeviceMode()) CreateContestUpdate(menu)->RunAndDestroy();
}
// The device clock may be fast, so the server's reply may still contain the finished war.
static bool IsKnownTurfWarOver() {
  return CCLogic::TurfWarEnabled() && !PlayerLogic::CurrentPlayer()->turfWarState.empty() &&
         !CCLogic::FindTurfWarData();
}
Routine MenuNews::FollowClubContest() {
  // The end is taken once, so each further round computes its waiting time from the same moment.
  // Device mode ends the loop even if the contest is still marked as over.
  for (const DateTime end = DateTime::UtcNow(); isContestOver && !SwingDeviceManager::IsDeviceMode();) {
    const DateTime next = DateTimeHelper::WhenToAsk(end);
    co_await Until([next] { return next <= DateTime::UtcNow(); });
    // Cleared before the request, not after it: if another event expires while the answer is on
    // its way, the flag is set again and the loop makes one more round.
    isContestOver = false;
    const auto update = co_await Call(CreateContestUpdate(menu));
    // Without an answer, or with a reply that still holds the finished war, the flag goes back up
    // and the server is asked again.
    if (!update->isAnswered || IsKnownTurfWarOver()) isContestOver = true;
  }
}
