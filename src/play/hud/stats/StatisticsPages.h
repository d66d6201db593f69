#pragma once
#include <string>
#include <vector>

struct StrokePlayStats;

// What the four pages of a round's statistics say.
enum class StatsPage { Scoring, Driving, Approach, Putting };
enum class StatsLayout { OnePlayer, TwoPlayers };  // they write some figures differently

struct StatsLine {
  std::string name, amount;
};
// `score` stands in the first line of the scoring page.
std::vector<StatsLine> LinesOf(StatsPage page, StatsLayout layout, const StrokePlayStats& stats, int score);
