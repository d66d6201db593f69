#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

struct InGameShootoutsNavSession;

// Loads the theme of the shootout. If that fails, the screens keep their default look.
class ShootoutsLoadBundle final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};

// Keeps the theme loaded during a shootout game. The game doesn't wait for the theme, and failures aren't shown.
class ShootoutsThemeBundleSessionCommand final : public ShootoutsBaseCommand {
 public:
  enum class SubState { ResolvingDependencies, Loaded, Error };

  // The command becomes a child of `game`, which ends it.
  static Ref<ShootoutsThemeBundleSessionCommand> Start(BaseCommand* game, const InGameShootoutsNavSession& round);

  SubState subState = SubState::ResolvingDependencies;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};
