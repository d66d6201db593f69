#pragma once
#include "core/events/DeepLink.h"
#include "engine/object/Component.h"

class InvitationBanner;
class MPBannerNotificationCommand;
class TopMainMenuCommand;
struct BaseEvent;

// Handles events that arrive while the player is in the menus: club invitations, club contests and game invitations.
class MenuNews final : public Component {
 public:
  void Begin(TopMainMenuCommand* shownIn);
  MPBannerNotificationCommand* ShownInvitation() const;

 private:
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnContestBegins(const DeepLinkPtr& notice);
  void UpdateClubContest();
  Routine FollowClubContest();

  Weak<TopMainMenuCommand> menu;
  Ref<InvitationBanner> invitations;
  bool isContestOver = false;  // by this device's clock
  Ref<::Run> following;
};
