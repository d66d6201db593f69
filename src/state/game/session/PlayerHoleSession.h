#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct ShotResult;

// One hole as one player, or one team, has played it.
struct PlayerHoleSession {
  bool isComplete = false;  // holed out, or done with it
  bool isForfeited = false, isConceded = false;
  std::int32_t score = 0;  // strokes so far
  std::int32_t awardedScore = 0, skinsWon = 0, skinsLost = 0;
  std::int32_t weakShotCount = 0, missedSweetSpotCount = 0;
  std::vector<std::shared_ptr<ShotResult>> shotResults;

  bool hitFairway = false, greenInRegulation = false;
  std::int32_t puttCount = 0;

  // Where the ball finished, in challenges and on holes that decide a tie
  bool isTieBreakHole = false;
  std::int32_t distanceToPin = 0, penalty = 0;  // in hundredths of a foot
  std::string finalSurfaceId;

  bool IsUnplayed() const { return score < 1 && shotResults.empty(); }
  std::shared_ptr<ShotResult> GetLastShotResult() const { return shotResults.empty() ? nullptr : shotResults.back(); }
  void ClearShotResults() { shotResults.clear(); }
};
