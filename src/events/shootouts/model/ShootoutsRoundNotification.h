#pragma once
#include "events/shootouts/model/ShootoutsModel.h"

// News of a round: how the player did in it, and what comes next.
struct ShootoutsRoundNotification {
  NESTED_ENUM(Status, PendingNextRound, Active, Disqualified, RetryAvailable, Completed)
  struct LeaderboardEntry {
    std::int32_t rank = 0, holeCompleted = 0, holeCount = 0, vsPar = 0, totalScore = 0;
    std::int32_t direction = 0;  // places gained since the player last looked
  };
  // The round whose result is shown, and the round that the action refers to.
  struct Occasion {
    std::int32_t roundCompleted = 0, roundCycleCompleted = 0, actionRound = 0;
    bool madeTheCut = false;
    ShootoutsModel::Phase targetPhase;
    Status status = Status::PendingNextRound;
  };

  std::string shootoutId, shootoutName;
  std::int32_t roundCompleted = 0, actionRound = 0;
  bool madeTheCut = false;
  ShootoutsModel::Phase targetPhase;  // phase whose start or end is shown
  Status status = Status::PendingNextRound;
  bool isOutForTheDay = false;  // the player can join again on the next day
  LeaderboardEntry leaderboardEntry;

  // Returns null if the player has no result for the round.
  static std::shared_ptr<ShootoutsRoundNotification> Create(const ShootoutsModel& model, const Occasion& occasion);
};
