#pragma once
#include <functional>
#include <memory>

#include "engine/object/Component.h"

class BaseCommand;
class MPBannerNotificationCommand;
struct Invitation;
struct InvitesDeepLink;

// Shows a banner for invitations on screens that don't handle them, and declines expired ones.
class InvitationBanner final : public Component {
 public:
  using Open = std::function<void(const std::shared_ptr<InvitesDeepLink>& list)>;
  void Begin(BaseCommand* shownOn, Open onOpen);
  void ShowLatestInvitation();  // shows the latest earlier invitation

  Ref<MPBannerNotificationCommand> banner;

 private:
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);

  Weak<BaseCommand> screen;
  Open open;
};
