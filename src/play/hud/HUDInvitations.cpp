#include "play/hud/HUDInvitations.h"

#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/transport/ClientSession.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/HUDMenu.h"
#include "play/hud/InvitationNotice.h"
#include "social/invitations/InvitationManager.h"
#include "social/invitations/InvitesCommand.h"

void HUDInvitations::Begin(HUDCommand* command, InvitationNotice* shownIn) {
  hud = command;
  notice = shownIn;
  InvitationManager::onInviteEvents->Add(this, &HUDInvitations::OnInvitation);
  InvitationManager::onInviteQuitReceived->Add(this, &HUDInvitations::CloseNotice);
  if (const auto& invitations = ClientSession::Instance().invitations; !invitations.empty()) {
    notice->OnInvitation(invitations.back()->username, "");
  }
}

void HUDInvitations::OpenList(const std::shared_ptr<Invitation>& first) {
  if (invitesCommand) return;
  DropBanner();
  hud->HidePanels();
  invitesCommand = InvitesCommand::Create(hud);
  invitesCommand->invitation = first;
  invitesCommand->onComplete.Add(this, [this](BaseCommand*) { OnInvitesComplete(); });
  hud->TakeScreen();
  CourseCoverPanel::ShowBehind(*invitesCommand);
  invitesCommand->Run();
}
void HUDInvitations::CloseNotice() { notice->OnCloseInvitationNotification(); }
void HUDInvitations::DismissNotice() { notice->Dismiss(); }

void HUDInvitations::HoldBanner(bool isHeld) {
  isHeld ? BaseCommand::SuspendMany({banner}) : BaseCommand::ResumeMany({banner});
}
void HUDInvitations::DropBanner() {
  if (banner) std::exchange(banner, nullptr)->Destroy();
}

void HUDInvitations::OnInvitation(const std::shared_ptr<Invitation>& invitation) {
  using enum Invitation::Type;
  if (invitation->type == Invite_Client || (invitation->type == Invite_Server && invitation->isRematch)) {
    notice->OnInvitation(invitation->username, "");
    if (banner || hud->menu->ListsInvitations()) return;
    banner = MPBannerNotificationCommand::Create(hud, invitation);
    banner->onComplete.Add(this, [this, invitation](BaseCommand*) { OnBannerComplete(invitation); });
    banner->Run();
  } else if (invitation->type == Canceled) {
    CloseNotice();
  } else if (invitation->type == Expired) {
    CloseNotice();
    StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(hud), invitation->actorSessionId,
                                                          invitation->quitReason,
                                                          InvitationManager::Quitting::BehindThem));
  }
}

void HUDInvitations::OnBannerComplete(const std::shared_ptr<Invitation>& invitation) {
  const auto shown = std::exchange(banner, nullptr);
  shown->Destroy();
  if (shown->result == MPBannerNotificationCommand::Result::OpenInvite) OpenList(invitation);
}

void HUDInvitations::OnInvitesComplete() {
  const Ref<InvitesCommand> answered = invitesCommand;
  answered->Destroy();
  const auto invitation = answered->invitation;
  if (answered->substate == InvitesCommand::EndState::PlayGame) {
    *InvitationManager::activeInvitation = invitation;
    return hud->onNotify.Raise(HUDCommand::Notification::JoinGame);
  }
  if (answered->substate == InvitesCommand::EndState::NoGame) {
    StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(hud), invitation->actorSessionId,
                                                          answered->declineReason));
    CloseNotice();
  }
  hud->GiveScreenBack();
}
