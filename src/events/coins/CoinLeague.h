#pragma once
#include "ui/widgets/RankingRow.h"

struct GetCoinsLeaderboardResponse;

// The table of one week: who rises into the next division, who falls into the one below, and what the first ten win.
namespace CoinLeague {
std::vector<Standing> StandingsOf(const GetCoinsLeaderboardResponse& week);
std::vector<RankingLine> LinesOf(const GetCoinsLeaderboardResponse& week);
}  // namespace CoinLeague
