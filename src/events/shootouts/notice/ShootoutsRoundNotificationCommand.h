#pragma once
#include "events/EventDeepLinks.h"
#include "events/shootouts/flow/ShootoutsBaseCommand.h"
#include "events/shootouts/model/ShootoutsRoundNotification.h"

class ShootoutsRoundNotificationPanel;

// Shows the player's result of a shootout round, with a button to the shootout.
class ShootoutsRoundNotificationCommand final : public ShootoutsBaseCommand {
 public:
  // If `model` is null, the command loads the data that the theme needs.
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
