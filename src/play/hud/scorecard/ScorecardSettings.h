#pragma once
#include <optional>

enum class ScorecardSection { Score, Stats, Swingmeter, Shootouts };

// How a scorecard opens, whatever its kind.
struct ScorecardSettings {
  ScorecardSection selectedSection = ScorecardSection::Score;
  bool inGame = true;               // else it is the last card of the game
  bool readyToContinue = true;      // false while the next hole is loading
  bool updateStats = true;          // the first change of tab fetches the statistics
  std::optional<double> seconds{};  // until it closes by itself; otherwise as long as every page
};
