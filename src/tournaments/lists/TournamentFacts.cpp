#include "tournaments/lists/TournamentFacts.h"

#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Conversion.h"
#include "tournaments/prizes/TournamentPayouts.h"

namespace TournamentFacts {
const ReadyGoTournamentData* AsReadyGo(const BaseTournamentData& tournament) {
  return dynamic_cast<const ReadyGoTournamentData*>(&tournament);
}
static const TournamentDataExpanded* AsExpanded(const BaseTournamentData& tournament) {
  return dynamic_cast<const TournamentDataExpanded*>(&tournament);
}

const std::vector<Round>& Rounds(const BaseTournamentData& tournament) {
  static const std::vector<Round> none;
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->rounds;
  const auto* expanded = AsExpanded(tournament);
  return expanded ? expanded->rounds : none;
}

const Round* CurrentRound(const BaseTournamentData& tournament) {
  const auto* expanded = AsExpanded(tournament);
  const std::size_t place = expanded ? std::size_t(std::max(expanded->currentRound - 1, 0)) : 0;
  const auto& rounds = Rounds(tournament);
  return place < rounds.size() ? &rounds[place] : nullptr;
}

bool HasEntered(const BaseTournamentData& tournament) {
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->isPlayerEntered;
  const auto* expanded = AsExpanded(tournament);
  return expanded && expanded->isPlayerEntered;
}

bool AllowsWearables(const BaseTournamentData& tournament) {
  const auto* expanded = AsExpanded(tournament);
  return expanded && expanded->applyApparelBonus;
}

std::string EntryFee(const BaseTournamentData& tournament) {
  return tournament.entryFee == 0 ? ZuzuStrings::Free() : ToText(tournament.entryFee, "N0");
}

std::string EndDate(const BaseTournamentData& tournament) {
  return tournament.endDate ? DateTimeHelper::MonthAndDay(*tournament.endDate) : "";
}

std::optional<std::int64_t> Purse(const BaseTournamentData& tournament) {
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->purse;
  const auto* expanded = AsExpanded(tournament);
  const bool paysCredits =
      expanded && expanded->totalPurse && expanded->totalPurse->prizeType == TournamentPrizeType::Credits;
  return paysCredits ? std::optional(expanded->totalPurse->purse.WholePartOf(1)) : std::nullopt;
}

// ---- The prizes of a tier
static std::int64_t PlacesIn(const std::string& range) {  // "4-10" has seven
  const auto dash = range.find('-');
  if (dash == range.npos) return 1;
  const auto first = FromText<std::int32_t>(range.substr(0, dash)),
             last = FromText<std::int32_t>(range.substr(dash + 1));
  return first && last && *first <= *last ? std::int64_t(*last) - *first + 1 : 0;
}

std::int64_t PayoutFor(const TournamentData& tournament, Tier tier) {
  const auto found = TournamentPayouts::PrizesFor(tournament.prizes, tier);
  if (found.empty()) return 0;
  const PrizeWrapper* const prizes = found.back();
  constexpr std::int64_t fraction = 10'000;  // parts of credits add up before the sum is cut
  std::int64_t total = 0;
  for (std::size_t i = 0; i < prizes->prices.size(); ++i) {
    const TournamentPrizeData* prize = prizes->prices[i].get();
    if (!prize) continue;
    if (tournament.isGiftPrize) {
      const std::int64_t places = i < prizes->position.size() ? PlacesIn(prizes->position[i]) : 0;
      if (prize->prizeType == TournamentPrizeType::PhysicalGoods)
        total += prize->dollarValue.WholePartOf(places * fraction);
    } else if (const auto* payout = dynamic_cast<const TournamentPayoutPrizeData*>(prize);
               payout && prize->prizeType == TournamentPrizeType::Credits) {
      total += payout->purse.WholePartOf(fraction);
    }
  }
  return total / fraction;
}
}  // namespace TournamentFacts
