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

// Keeps the look while a game of a shootout is played. Whoever starts it waits until `subState` has changed, which it
// does however the loading ends.
class ShootoutsThemeBundleSessionCommand final : public ShootoutsBaseCommand {
 public:
  enum class SubState { ResolvingDependencies, Loaded, Error };

  // Under the game's own command, which ends it.
  static Ref<ShootoutsThemeBundleSessionCommand> Start(BaseCommand* game, const InGameShootoutsNavSession& round);
  bool KeepWaiting() const { return subState == SubState::ResolvingDependencies && GetState() < State::Exited; }

  SubState subState = SubState::ResolvingDependencies;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};
