#pragma once
#include <functional>
#include <memory>

#include "engine/object/Component.h"

class BaseCommand;
class MPBannerNotificationCommand;
struct Invitation;
struct InvitesDeepLink;

// Tells of invitations wherever nothing else does, and turns down those that have run out.
class InvitationBanner final : public Component {
 public:
  using Open = std::function<void(const std::shared_ptr<InvitesDeepLink>& list)>;
  void Begin(BaseCommand* shownOn, Open onOpen);
  void TellOfLast();  // that came before

  Ref<MPBannerNotificationCommand> banner;

 private:
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);

  Weak<BaseCommand> screen;
  Open open;
};
