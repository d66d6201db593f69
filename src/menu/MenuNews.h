#pragma once
#include "core/events/DeepLink.h"
#include "engine/object/Component.h"

class InvitationBanner;
class MPBannerNotificationCommand;
class TopMainMenuCommand;
struct BaseEvent;

// News that come while the player is in the menus: of their club and its contests, and invitations to games.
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
