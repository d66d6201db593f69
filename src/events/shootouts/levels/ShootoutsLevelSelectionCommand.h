/*
 * Declares the command that keeps the level panel open until the player has joined, gone back or
 * can no longer join. The panel and the watch are members rather than locals so that Cleanup can
 * end them however the routine finishes.
 */
#pragma once
#include "events/shootouts/flow/ShootoutsWatch.h"
#include "events/shootouts/levels/ShootoutsJoinCommand.h"

class ShootoutsLevelsPanel;

// Lets the player choose a level and join it. Succeeds only once the player has a level.
class ShootoutsLevelSelectionCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override { return shootoutsNavSession->IsPlayerNeedsToSelectSection(); }

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
  void Cleanup() override;

  bool CanJoin() const;
  ShootoutsCommandResult CantJoinResult() const;
  Routine Reload();
  void ShowNews();
  void ShowPhase();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine Join(std::string sectionId);
  Routine HandleJoin(Ref<ShootoutsJoinCommand> join);
  Routine BuyCoinsOrCredits(ShootoutsJoinCommand::DetailedResult lacking);

  Ref<ShootoutsLevelsPanel> shootoutsLevelsPanel;
  // Null until the joining check has passed, and again after Cleanup.
  Ref<ShootoutsWatch> watch;
};
