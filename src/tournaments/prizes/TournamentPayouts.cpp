/*
 * Works out the prize table of a tournament, either from fixed shares of its purse or from the
 * goods among its prizes. PrizesOf chooses the way by event type first, then by the credit and
 * gift flags and the payout type. The helpers pick the prizes of a tier and turn them into lines
 * or goods. A case that matches nothing yields an empty table, not an error.
 */
#include "tournaments/prizes/TournamentPayouts.h"

#include <cmath>

#include "engine/data/Conversion.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"

namespace TournamentPayouts {
namespace {
constexpr std::int64_t wholePurse = 100'000;  // the shares below are fractions of this

// The index is the place minus one. The 70 shares add up to exactly 100000, so raising one means
// lowering another.
constexpr int strokePlayShares[] = {
    18000, 10800, 6800, 4800, 4000, 3600, 3350, 3100, 2900, 2700,  // places 1 to 10
    2500,  2300,  2100, 1900, 1800, 1700, 1600, 1500, 1400, 1300,  //
    1200,  1120,  1040, 960,  880,  800,  770,  740,  710,  680,   //
    650,   620,   590,  565,  540,  515,  490,  470,  450,  430,   //
    410,   390,   370,  350,  330,  310,  290,  274,  260,  252,   //
    246,   240,   236,  232,  230,  228,  226,  224,  222,  220,   //
    218,   216,   214,  212,  210,  208,  206,  204,  202,  200,   // to 70
};

struct Share {
  const char* place;
  int share;
};
// Each place of a group gets the full share. Places 1 to 4 take 38750, then 6 x 5000, 5 x 2500 and
// 15 x 1250 make up the rest of 100000.
constexpr Share readyGoShares[] = {{"1", 15000},   {"2", 10000},    {"3", 7500},    {"4", 6250},
                                   {"5-10", 5000}, {"11-15", 2500}, {"16-30", 1250}};
constexpr Share bracketShares[] = {{"1", 50000}, {"2", 30000}, {"3", 10000}, {"4", 10000}};

template <class Shares>
std::vector<Line> WholeShares(const Decimal& purse, const Shares& shares) {
  std::vector<Line> lines;
  // The integer division drops fractions: a purse of 1250 gives places 5-10 62 each, not 62.5.
  for (const auto& [place, share] : shares) lines.push_back({place, purse.WholePartOf(share) / wholePurse});
  return lines;
}

// Scaling by 100 keeps two decimals of the purse in the calculation. For a share of 200, a purse
// of 1250 comes to 2.5 and gives 2, while 1750 comes to 3.5 and gives 4.
std::int64_t RoundedShare(const Decimal& purse, int share) {  // rounds halves to even
  constexpr std::int64_t cents = 100, whole = wholePurse * cents;
  const std::int64_t amount = purse.WholePartOf(share * cents), rest = amount % whole;
  const bool goesUp = rest * 2 > whole || (rest * 2 == whole && amount / whole % 2 != 0);
  return amount / whole + goesUp;
}

// The result points into the prize and is valid only as long as the prize lives. Null means no
// prize or another kind.
const TournamentPayoutPrizeData* AsCredits(const std::shared_ptr<TournamentPrizeData>& prize) {
  const bool isCredits = prize && prize->prizeType == TournamentPrizeType::Credits;
  return isCredits ? dynamic_cast<const TournamentPayoutPrizeData*>(&*prize) : nullptr;
}
Goods AsGoods(const std::shared_ptr<TournamentPrizeData>& prize) {
  const bool isGoods = prize && prize->prizeType == TournamentPrizeType::PhysicalGoods;
  return isGoods ? std::dynamic_pointer_cast<TournamentPhysicalGoodsPrizeData>(prize) : nullptr;
}

// Reads only the first wrapper, whatever the player's tier, and stops at its first credit prize.
std::vector<Line> FirstCredits(const std::vector<PrizeWrapper>& prizes, std::vector<Line> (*share)(const Decimal&)) {
  if (prizes.empty()) return {};
  for (const auto& prize : prizes.front().prices) {
    if (const auto* credits = AsCredits(prize)) return share(credits->purse);
  }
  return {};
}

// ---- The prizes of a leaderboard
void AddGoodsOfValue(const PrizeWrapper& prizes, Table& table) {
  for (std::size_t i = 0; i < prizes.prices.size(); ++i) {
    const Goods goods = AsGoods(prizes.prices[i]);
    if (!goods || !goods->isCreditValue) continue;
    // Positions run parallel to prices. A prize without a position still gets a line, with an
    // empty place.
    table.lines.push_back({i < prizes.position.size() ? prizes.position[i] : "", goods->dollarValue.WholePartOf(1)});
  }
  const std::int64_t total = prizes.Worth(TournamentPrizeType::PhysicalGoods);
  if (total > 0) table.total = ToText(total, "N0");
}

void AddCredits(const PrizeWrapper& prizes, Table& table) {
  for (const auto& prize : prizes.prices) {
    const auto* credits = AsCredits(prize);
    // Only the first credit prize of all wrappers counts; a second one would list the 70 places
    // again.
    if (!credits || !table.lines.empty()) continue;
    table.lines = StrokePlayLines(credits->purse);
    table.total = ToText(credits->purse.WholePartOf(1), "N0");
  }
}

std::vector<Goods> GoodsToDraw(const std::vector<PrizeWrapper>& prizes, Tier playerTier) {
  const auto own = std::ranges::find(prizes, playerTier, &PrizeWrapper::tier);
  std::vector<Goods> goods;
  if (prizes.empty()) return goods;
  // Falls back to the first wrapper if none has the player's tier. The check for an empty list
  // above makes front() valid.
  for (const auto& prize : (own == prizes.end() ? prizes.front() : *own).prices) {
    if (const Goods found = AsGoods(prize)) goods.push_back(found);
  }
  return goods;
}

// A sweepstakes always counts as goods. Otherwise the first wrapper must contain goods and the
// tournament must not be set to credit display.
bool ShowsGoods(const TournamentData& tournament) {
  if (tournament.payoutType == TournamentPrizeMethod::Sweepstakes) return true;
  return !tournament.isCreditDisplay && !tournament.prizes.empty() &&
         std::ranges::any_of(tournament.prizes.front().prices,
                             [](const auto& prize) { return AsGoods(prize) != nullptr; });
}
}  // namespace

std::vector<Line> StrokePlayLines(const Decimal& purse) {
  std::vector<Line> lines;
  for (const int share : strokePlayShares) lines.push_back({ToText(lines.size() + 1), RoundedShare(purse, share)});
  return lines;
}
std::vector<Line> ReadyGoLines(const Decimal& purse) { return WholeShares(purse, readyGoShares); }
std::vector<Line> BracketLines(const Decimal& purse) { return WholeShares(purse, bracketShares); }

std::vector<Line> ClubLines(const Decimal& purse, const std::vector<PayoutItem>& percentages) {
  std::vector<Line> lines;
  for (const PayoutItem& item : percentages) {
    // "12.5%" becomes 12.5. Without a percent sign, find returns npos and the whole text is read.
    const auto percent = FromText<double>(item.payout.substr(0, item.payout.find('%')));
    if (!percent) continue;
    // Places count the lines made so far, so after a skipped entry the next one moves up. A purse
    // of 2000 at 12.5 percent gives 250.
    lines.push_back({ToText(lines.size() + 1), std::int64_t(std::nearbyint(purse.ToDouble() * *percent / 100))});
  }
  return lines;
}

std::vector<const PrizeWrapper*> PrizesFor(const std::vector<PrizeWrapper>& prizes, Tier playerTier) {
  std::vector<const PrizeWrapper*> found;
  if (prizes.empty()) return found;
  const int wanted = int(playerTier), first = int(prizes.front().tier), last = int(prizes.back().tier);
  // Expects the list in ascending order of tier. With tiers numbered 2 to 4, a wanted 1 compares
  // -1 < 3 and takes the last; a wanted 5 compares 3 < -1 and takes the first.
  if (wanted < first || wanted > last) return {wanted - first < last - wanted ? &prizes.back() : &prizes.front()};
  for (const PrizeWrapper& wrapper : prizes) {
    if (wrapper.tier == playerTier || wrapper.tier == Tier::Default) found.push_back(&wrapper);
  }
  return found;
}

Table PrizesOf(EventCalendarType type, const TournamentData& tournament, const TournamentDetails* details,
               Tier playerTier) {
  Table table;
  if (type == EventCalendarType::ReadyGo) {
    table.lines = FirstCredits(tournament.prizes, ReadyGoLines);
  } else if (type == EventCalendarType::Bracket) {
    table.lines = FirstCredits(tournament.prizes, BracketLines);
  } else if (!tournament.isCreditPrize && !tournament.isGiftPrize) {
    // Tested after ready-go and bracket events, which therefore don't depend on these two flags.
    return table;
  } else if (tournament.payoutType != TournamentPrizeMethod::Bracket && ShowsGoods(tournament)) {
    if (tournament.isGiftPrize) table.goods = GoodsToDraw(tournament.prizes, playerTier);
  } else if (tournament.payoutType == TournamentPrizeMethod::Leaderboard) {
    // Without details, such a tournament is treated like the others and gets the prizes of the
    // player's tier.
    if (details && tournament.tournamentMode == TournamentMode::UserCreatedStandAlone) {
      if (tournament.totalPurse) table.lines = ClubLines(tournament.totalPurse->purse, details->payoutTable);
    } else {
      for (const PrizeWrapper* prizes : PrizesFor(tournament.prizes, playerTier)) {
        if (tournament.isGiftPrize) {
          AddGoodsOfValue(*prizes, table);
        } else {
          AddCredits(*prizes, table);
        }
      }
    }
  }
  return table;
}
}  // namespace TournamentPayouts
