#pragma once
#include "core/NotBuilt.h"
#include "events/EventDeepLinks.h"
#include "events/ShootoutsActiveLandingCommand.h"

// Tells how the player did in a round of the shootout.
class ShootoutsRoundNotificationCommand final : public TypedBaseCommand<ShootoutsRoundNotificationCommand> {
 public:
  static Ref<ShootoutsRoundNotificationCommand> Create(
      BaseCommand* parent, const std::shared_ptr<ShootoutsRoundNotification>& /*notification*/) {
    return TypedBaseCommand::Create(parent);
  }

  ShootoutsCommandResult result = ShootoutsCommandResult::Canceled;
  DeepLinkPtr resultDeepLink;

 private:
  Routine RunInternal() override {  // of its own accord: no notice
    NotBuilt("shootouts: the results of rounds");
    co_return;
  }
};
