#pragma once
#include "events/shootouts/flow/ShootoutsBaseCommand.h"
#include "net/api/events/GetShootoutListRequest.h"

// Commands that load data from the server, but only what the model doesn't have yet.

// Selects the shootout to show: the player's own, or else the first active one.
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

// Loads the leaderboard without naming a round, so that the server chooses one. Nothing in the game uses it yet.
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
