#include "multiplayer/match/InvitationBanner.h"

#include <ranges>

#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/transport/ClientSession.h"
#include "social/SocialDeepLinks.h"
#include "social/invitations/InvitationManager.h"

void InvitationBanner::Begin(BaseCommand* shownOn, Open onOpen) {
  screen = shownOn;
  open = std::move(onOpen);
  InvitationManager::onInviteEvents->Add(this, &InvitationBanner::OnInvitation);
}

void InvitationBanner::ShowLatestInvitation() {
  for (const auto& invitation : ClientSession::Instance().invitations | std::views::reverse) {
    if (invitation->playerData && invitation->type == Invitation::Type::Invite_Client) return OnInvitation(invitation);
  }
}

void InvitationBanner::OnInvitation(const std::shared_ptr<Invitation>& invitation) {
  if (invitation->type == Invitation::Type::Expired) {
    StartRoutine(InvitationManager::SendQuitInviteRequest(Ref<BaseCommand>(screen), invitation->actorSessionId,
                                                          invitation->quitReason,
                                                          InvitationManager::Quitting::BehindThem));
  } else if (invitation->type == Invitation::Type::Invite_Client && !banner) {
    banner = MPBannerNotificationCommand::Create(screen, invitation);
    banner->onComplete.Add(this, [this, invitation](BaseCommand* shown) {
      const bool isOpened = banner->result == MPBannerNotificationCommand::Result::OpenInvite;
      shown->Destroy();
      if (!isOpened) return;
      const auto list = std::make_shared<InvitesDeepLink>();
      list->invitation = invitation;
      open(list);
    });
    banner->Run();
  }
}
