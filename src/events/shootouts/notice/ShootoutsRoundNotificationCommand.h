#pragma once
#include "events/EventDeepLinks.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"
#include "events/shootouts/model/ShootoutsRoundNotification.h"

class ShootoutsRoundNotificationPanel;

// Tells how the player did in a round of the shootout, and leads on.
class ShootoutsRoundNotificationCommand final : public ShootoutsBaseCommand {
 public:
  // Without a model it finds out by itself what its theme needs.
  static Ref<ShootoutsRoundNotificationCommand> Create(
      BaseCommand* parent, const ShootoutsModelPtr& model,
      const std::shared_ptr<ShootoutsRoundNotification>& shootoutsRoundNotification);

  DeepLinkPtr resultDeepLink;  // after `Success`

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;

  std::shared_ptr<ShootoutsRoundNotification> shootoutsRoundNotification;
  Ref<ShootoutsRoundNotificationPanel> shootoutsRoundNotificationPanel;
};
