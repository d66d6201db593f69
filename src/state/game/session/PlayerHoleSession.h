#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

struct ShotResult;

// The record of a player or a team on one hole.
struct PlayerHoleSession {
  bool isComplete = false;  // holed out, or ended in another way
  bool isForfeited = false, isConceded = false;
  std::int32_t score = 0;  // strokes so far
  std::int32_t awardedScore = 0, skinsWon = 0, skinsLost = 0;
  std::int32_t weakShotCount = 0, missedSweetSpotCount = 0;
  std::vector<std::shared_ptr<ShotResult>> shotResults;

  bool hitFairway = false, greenInRegulation = false;
  std::int32_t puttCount = 0;

  // Final position of the ball, in challenges and on tie-break holes
  bool isTieBreakHole = false;
  std::int32_t distanceToPin = 0, penalty = 0;  // in hundredths of a foot
  std::string finalSurfaceId;

  bool IsUnplayed() const { return score < 1 && shotResults.empty(); }
  std::shared_ptr<ShotResult> GetLastShotResult() const { return shotResults.empty() ? nullptr : shotResults.back(); }
  void ClearShotResults() { shotResults.clear(); }
};
