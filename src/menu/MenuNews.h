#pragma once
#include <memory>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"

class MPBannerNotificationCommand;
class TopMainMenuCommand;
struct BaseEvent;
struct Invitation;

// News that come while the player is in the menus: of their club and its contests, and invitations to games.
class MenuNews final : public Component {
 public:
  void Begin(TopMainMenuCommand* shownIn);
  Ref<MPBannerNotificationCommand> invitationBanner;

 private:
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnContestBegins(const DeepLinkPtr& notice);
  void UpdateClubContest();
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);
  void ShowInvitationBanner(const std::shared_ptr<Invitation>& invitation);

  Weak<TopMainMenuCommand> menu;
};
