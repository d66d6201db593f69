#pragma once
#include "net/transport/game/GameServerRequest.h"

// Adds credits to the prize of the club's goal or XP leaderboard.
class GiftCCLeaderboardCreditsRequest final : public GameServerRequest<> {
 public:
  GiftCCLeaderboardCreditsRequest(std::int32_t credits, bool isGoals)
      : GameServerRequest("GiftCCGoalLeaderboardCredits"), credits(credits), isGoals(isGoals) {
    isRepeatable = false;
  }

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::int32_t credits;
  const bool isGoals;
};
