/*
 * Reads tournament prizes from XML, creating the prize type that the data names, and adds up what
 * a tier's prizes of one type are worth.
 */
#include "tournaments/TournamentPrizes.h"

#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "tournaments/NameOrNumber.h"

void TournamentPrizeData::Fields(XmlFields& f) {
  f.Element("PrizeType", prizeType);
  f.Element("DollarValue", dollarValue);
}

XmlKinds<TournamentPrizeData> TournamentPrizeData::Kinds() {
  return {{"TournamentPayoutPrizeData", Make<TournamentPrizeData, TournamentPayoutPrizeData>},
          {"TournamentPhysicalGoodsPrizeData", Make<TournamentPrizeData, TournamentPhysicalGoodsPrizeData>}};
}

void TournamentPayoutPrizeData::Fields(XmlFields& f) {
  TournamentPrizeData::Fields(f);
  f.Element("Purse", purse);
}

void TournamentPhysicalGoodsPrizeData::Fields(XmlFields& f) {
  TournamentPrizeData::Fields(f);
  f.Element("Name", name);
  f.Element("Description", description);
  f.Element("PhotoUrl", photoUrl);
  f.Element("IsCreditValue", isCreditValue);
}

void PrizeWrapper::Fields(XmlFields& f) {
  f.Element("Tier", [this](const std::string& text) { return ReadNameOrNumber(text, tier); });
  f.List("Position", "string", position);
  f.List("Price", "TournamentPrizeData", prices);
}

// "1" has no dash, so both ends are the same and it counts as one place. Unreadable or reversed
// ranges count as none. The subtraction is done in 64 bits so that it can't overflow.
static std::int64_t PlacesIn(const std::string& range) {  // "4-10" has seven
  const auto ends = Split(range, "-");
  const auto first = FromText<std::int32_t>(Trim(ends.front())), last = FromText<std::int32_t>(Trim(ends.back()));
  return first && last && *first <= *last ? std::int64_t(*last) - *first + 1 : 0;
}

std::int64_t PrizeWrapper::Worth(TournamentPrizeType type) const {
  // Two prizes of 0.50 give 5,000 each, together 10,000, and so a total of 1. Rounded one by one,
  // they would give 0.
  constexpr std::int64_t fraction = 10'000;  // adds up fractions before rounding down
  std::int64_t total = 0;
  for (std::size_t i = 0; i < prices.size(); ++i) {
    if (!prices[i] || prices[i]->prizeType != type) continue;
    // A price without a position has zero places: physical goods then add nothing, but a payout
    // still adds its whole purse.
    total += prices[i]->Worth(i < position.size() ? PlacesIn(position[i]) : 0, fraction);
  }
  return total / fraction;
}
