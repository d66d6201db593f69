#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"
#include "net/api/events/GetShootoutListRequest.h"

// What the flows need of the server. Each loads only what the model lacks.

// Finds the shootout that a visit is about: the player's own, else the first that is on.
class ShootoutsSelectActiveCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override { return GetShootoutsModel()->activeShootoutId.empty(); }

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;

  Ref<GetShootoutListRequest> request;
};

// The shootout with the player's results, and the rooms in which its levels are played.
class ShootoutsLoadActiveCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};

// The ranking that the server thinks of when no round is named. Nothing in the game uses it yet.
class ShootoutsLoadActiveLeaderboardCommand final : public ShootoutsBaseCommand {
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};

class ShootoutsLoadPrizesCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override { return !GetShootoutsModel()->prizeDistributions; }

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};

// The prizes of the player's level, with the ball that is among them.
class ShootoutsLoadPrizeDistributionDataCommand final : public ShootoutsBaseCommand {
 public:
  bool ShouldRun() override;

 private:
  RoutineOf<bool> GetDependencies() override;
  Routine RunShootoutsCommand() override;
};
