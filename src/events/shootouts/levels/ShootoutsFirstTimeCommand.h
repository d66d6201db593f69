#pragma once
#include "events/shootouts/landing/ShootoutsLandingNotices.h"
#include "events/shootouts/levels/ShootoutsLevelSelectionCommand.h"
#include "events/shootouts/rules/ShootoutsRulesCommand.h"

// Runs before a player's first shootout: the rules, then the choice of a level.
class ShootoutsFirstTimeCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override { return shootoutsNavSession->IsPlayerFirstLaunch(); }

 private:
  RoutineOf<bool> GetDependencies() override {
    return Need<ShootoutsRulesCommand, ShootoutsLevelSelectionCommand, ShootoutsLandingWelcomeCommand>();
  }
  Routine RunShootoutsCommand() override {
    result = ShootoutsCommandResult::Success();
    co_return;
  }
};
