#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/EventCalendarType.h"
#include "tournaments/TournamentData.h"

struct PayoutItem;
struct TournamentDetails;

// The prizes for each place of a tournament. The shares of the purse are fixed; the purse and the goods come from the
// server.
namespace TournamentPayouts {
struct Line {
  std::string place;  // "1", "5-10"
  std::int64_t amount = 0;
};
using Goods = std::shared_ptr<TournamentPhysicalGoodsPrizeData>;

struct Table {
  std::vector<Line> lines;
  std::vector<Goods> goods;          // shown with their pictures, in place of lines
  std::optional<std::string> total;  // value of all prizes
  bool IsEmpty() const { return lines.empty() && goods.empty(); }
};

// `details` is needed only for a club's own tournament, which has its own payout table; otherwise null.
Table PrizesOf(EventCalendarType type, const TournamentData& tournament, const TournamentDetails* details,
               Tier playerTier);

std::vector<Line> StrokePlayLines(const Decimal& purse);  // 70 places, however many have entered
std::vector<Line> ReadyGoLines(const Decimal& purse);
std::vector<Line> BracketLines(const Decimal& purse);
std::vector<Line> ClubLines(const Decimal& purse, const std::vector<PayoutItem>& percentages);

// Returns the prizes for the player's tier and for all tiers. A tier outside of the range gets the prizes at its far
// end.
std::vector<const PrizeWrapper*> PrizesFor(const std::vector<PrizeWrapper>& prizes, Tier playerTier);
}  // namespace TournamentPayouts
