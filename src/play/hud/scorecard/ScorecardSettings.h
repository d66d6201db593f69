#pragma once
#include <optional>

enum class ScorecardSection { Score, Stats, Swingmeter, Shootouts };

struct ScorecardSettings {
  ScorecardSection selectedSection = ScorecardSection::Score;
  bool inGame = true;               // false: the final scorecard of the game
  bool readyToContinue = true;      // false while the next hole is loading
  bool updateStats = true;          // the first change of tab fetches the statistics
  std::optional<double> seconds{};  // until the card closes by itself; null: `ScreensInFront::SecondsForPage`
};
