#pragma once
#include <string>

namespace MobileConfig {
struct CoinGames;
struct MatchingCriteria;
}  // namespace MobileConfig

// The range of average scores accepted for opponents in a coin game.
struct ScoreWindow {
  int low = 1, high = 150;

  // Players above the pivot have their own limits.
  static ScoreWindow Of(const MobileConfig::MatchingCriteria& criterion, float pivot, int average);
  std::string ToPattern() const;  // a regular expression: (9[5-9]|10[0-9]|11[0-4])
};
