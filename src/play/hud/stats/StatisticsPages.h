#pragma once
#include <string>
#include <vector>

struct StrokePlayStats;

enum class StatsPage { Scoring, Driving, Approach, Putting };
enum class StatsLayout { OnePlayer, TwoPlayers };  // the layouts format some figures differently

struct StatsLine {
  std::string name, amount;
};
// `score` stands in the first line of the scoring page.
std::vector<StatsLine> LinesOf(StatsPage page, StatsLayout layout, const StrokePlayStats& stats, int score);
