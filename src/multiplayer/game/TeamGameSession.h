#pragma once
#include "state/game/session/PlayerHoleSession.h"

// The game of a team, whose two players share a ball.
struct TeamGameSession {
  static constexpr const char* GREEN_ID = "Green";
  static constexpr const char* GOLD_ID = "Gold";

  std::string teamId;
  std::vector<std::string> teammateUserIds;
  std::vector<PlayerHoleSession> holeSessions;  // one for each hole of the game
  std::int32_t totalScore = 0;
  std::int32_t altShotScoreDifferential = 0;  // its total less the other team's
  bool isForfeited = false, isDQ = false;
};
