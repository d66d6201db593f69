/*
 * Takes an invitation from its arrival to the player's answer. A new one gets a banner if none is
 * up and the HUD has the screen; otherwise, and once the banner has gone, the notice shows the
 * latest invitation. Opening the list ends in leaving for the other game, in a quit request, or in
 * nothing. Begin has to run first, since it sets the HUD and the notice that the other methods
 * use.
 */
#include "play/hud/HUDInvitations.h"

#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/transport/ClientSession.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/InvitationNotice.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitesCommand.h"

void HUDInvitations::Begin(HUDCommand* command, InvitationNotice* shownIn) {
  hud = command;
  notice = shownIn;
  InvitationManager::onInviteEvents->Add(this, &HUDInvitations::OnInvitation);
  InvitationManager::onInviteQuitReceived->Add(this, &HUDInvitations::CloseNotice);
  // Shows an invitation that came in before the handlers above were attached.
  ShowNotice();
}

Routine HUDInvitations::OpenList(std::shared_ptr<Invitation> first) {
  const InFront play(hud);
  const auto invites = InvitesCommand::Create(hud);
  invites->invitation = first;
  CourseCoverPanel::ShowBehind(*invites);
  co_await hud->RunInFront(invites);

  // The invitation is stored before the HUD leaves, so it is already in place when JoinGame is
  // announced.
  if (invites->substate == InvitesCommand::EndState::PlayGame) {
    *InvitationManager::activeInvitation = invites->invitation;
    co_return hud->Leave(HUDCommand::Notification::JoinGame);
  }
  // The list was closed without a decision, so the invitation and its notice stay.
  if (invites->substate == InvitesCommand::EndState::None) co_return;
  // The list was closed before a decline was answered, so the request is sent again.
  StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(hud), invites->invitation->actorSessionId,
                                                        invites->declineReason));
  CloseNotice();
}
void HUDInvitations::ShowNotice() {
  if (const auto last = InvitationManager::GetLastFromPlayer()) notice->OnInvitation(last->username, "");
}
void HUDInvitations::CloseNotice() {
  notice->OnCloseInvitationNotification();
  if (notice->gameObject->IsActive()) ShowNotice();  // the notice may name the player whose invitation has gone
}
void HUDInvitations::DismissNotice() { notice->Dismiss(); }

void HUDInvitations::HoldBanner(bool isHeld) {
  if (isHeld) {
    BaseCommand::SuspendMany({banner});
  } else {
    BaseCommand::ResumeMany({banner});
  }
}
void HUDInvitations::DropBanner() {
  if (!banner) return;
  std::exchange(banner, nullptr)->Destroy();
  // The notice takes over, so the invitation does not vanish together with its banner.
  ShowNotice();
}

void HUDInvitations::OnInvitation(const std::shared_ptr<Invitation>& invitation) {
  using enum Invitation::Type;
  // A server invitation is announced only for a rematch; any other kind matches no branch here and
  // is ignored.
  if (invitation->type == Invite_Client || (invitation->type == Invite_Server && invitation->isRematch)) {
    // There is one banner at a time. An invitation that arrives during it goes to the notice.
    if (banner || !HUDCommand::HasScreen()) return ShowNotice();
    banner = MPBannerNotificationCommand::Create(hud, invitation);
    // The lambda holds its own shared pointer, which keeps the invitation alive until the banner
    // completes.
    banner->onComplete.Add(this, [this, invitation](BaseCommand*) { OnBannerComplete(invitation); });
    banner->Run();
  } else if (invitation->type == Canceled) {
    CloseNotice();
  } else if (invitation->type == Expired) {
    CloseNotice();
    // An expired invitation is also answered with a quit request, while a cancelled one only
    // updates the notice.
    StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(hud), invitation->actorSessionId,
                                                          invitation->quitReason,
                                                          InvitationManager::Quitting::BehindThem));
  }
}

void HUDInvitations::OnBannerComplete(const std::shared_ptr<Invitation>& invitation) {
  // The member is emptied first, so an invitation that arrives while the list is open can have a
  // banner of its own. The local reference is needed for the result below.
  const auto shown = std::exchange(banner, nullptr);
  shown->Destroy();
  ShowNotice();
  if (shown->result == MPBannerNotificationCommand::Result::OpenInvite) StartRoutine(OpenList(invitation));
}
