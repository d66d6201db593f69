#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"

struct InGameShootoutsNavSession;

// Gives the screens of a visit the look of its shootout. When it can't be loaded, they keep their own.
class ShootoutsLoadBundle final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};

// Keeps the look while a game of a shootout is played. The game doesn't wait for it, nor hears of a failure.
class ShootoutsThemeBundleSessionCommand final : public ShootoutsBaseCommand {
 public:
  enum class SubState { ResolvingDependencies, Loaded, Error };

  // Under the game's own command, which ends it.
  static Ref<ShootoutsThemeBundleSessionCommand> Start(BaseCommand* game, const InGameShootoutsNavSession& round);

  SubState subState = SubState::ResolvingDependencies;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};
