/*
 * Declares the command that runs the rules panel and ends in success when the player finishes it,
 * or canceled when they leave it.
 */
#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

class ShootoutsRulesPanel;

// Explains the shootout, once.
class ShootoutsRulesCommand final : public ShootoutsBaseCommand {
 public:
  // Has to be set before ShouldRun is called, which reads it.
  bool triggeredByButton = false;  // opened with the rules button
  bool ShouldRun() override;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;
  Routine SetShootoutRulesFteComplete();

  Ref<ShootoutsRulesPanel> shootoutsRulesPanel;
};
