#pragma once
#include <functional>
#include <memory>

#include "engine/object/Component.h"

class BaseCommand;
class MPBannerNotificationCommand;
struct Invitation;

// Tells of invitations wherever nothing else does, and turns down those that have run out.
class InvitationBanner final : public Component {
 public:
  void Begin(BaseCommand* shownOn, std::function<void()> onOpen);
  void TellOfLast();  // that came before

  Ref<MPBannerNotificationCommand> banner;

 private:
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);

  Weak<BaseCommand> screen;
  std::function<void()> open;
};
