/*
 * Answers questions about a tournament whatever its record type. Each function tests for the
 * ready-go or the expanded type where it matters, and gives a neutral answer such as false, null
 * or an empty list for other records. Nothing is stored or changed.
 */
#include "tournaments/lists/TournamentFacts.h"

#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "engine/data/Conversion.h"
#include "tournaments/prizes/TournamentPayouts.h"

namespace TournamentFacts {
// The pointer form of the cast gives null for another type, where the reference form would throw.
const ReadyGoTournamentData* AsReadyGo(const BaseTournamentData& tournament) {
  return dynamic_cast<const ReadyGoTournamentData*>(&tournament);
}
static const TournamentDataExpanded* AsExpanded(const BaseTournamentData& tournament) {
  return dynamic_cast<const TournamentDataExpanded*>(&tournament);
}

const std::vector<Round>& Rounds(const BaseTournamentData& tournament) {
  // Static, so the returned reference stays valid for records without rounds.
  static const std::vector<Round> none;
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->rounds;
  const auto* expanded = AsExpanded(tournament);
  return expanded ? expanded->rounds : none;
}

const Round* CurrentRound(const BaseTournamentData& tournament) {
  const auto* expanded = AsExpanded(tournament);
  // currentRound counts from 1: round 3 gives index 2. A value of 0 gives the first round, and one
  // past the last gives null below.
  const std::size_t place = expanded ? std::size_t(std::max(expanded->currentRound - 1, 0)) : 0;
  const auto& rounds = Rounds(tournament);
  return place < rounds.size() ? &rounds[place] : nullptr;
}

bool HasEntered(const BaseTournamentData& tournament) {
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->isPlayerEntered;
  const auto* expanded = AsExpanded(tournament);
  return expanded && expanded->isPlayerEntered;
}

bool IsFieldComplete(const BaseTournamentData& tournament) {
  const auto* readyGo = AsReadyGo(tournament);
  // Other kinds have no field to fill, so they count as complete.
  if (!readyGo || readyGo->currentPlayers >= readyGo->maxPlayers) return true;
  // A default DateTime means that no sign-up end is set; then only a full field counts.
  return readyGo->utcSignupEnd != DateTime() && readyGo->utcSignupEnd <= DateTime::UtcNow();
}

// Once the tournament is over, the ranking is open to all. Before that, a player who has played
// still waits if 12 of 20 places are taken and sign-up is open.
bool IsRankingSecret(const ReadyGoTournamentData& tournament, PlayerTournamentStatus status) {
  if (status == PlayerTournamentStatus::Over) return false;
  return status != PlayerTournamentStatus::Played || !IsFieldComplete(tournament);
}

bool AllowsWearables(const BaseTournamentData& tournament) {
  const auto* expanded = AsExpanded(tournament);
  return expanded && expanded->applyApparelBonus;
}

std::string EntryFee(const BaseTournamentData& tournament) {
  return tournament.entryFee == 0 ? ZuzuStrings::Free() : ToText(tournament.entryFee, "N0");
}

std::string EndDate(const BaseTournamentData& tournament) {
  // Converted to local time first, so the day can differ from the stored one.
  return tournament.endDate ? DateTimeHelper::MonthAndDay(tournament.endDate->ToLocal()) : "";
}

std::optional<std::int64_t> Purse(const BaseTournamentData& tournament) {
  if (const auto* readyGo = AsReadyGo(tournament)) return readyGo->purse;
  const auto* expanded = AsExpanded(tournament);
  const bool paysCredits =
      expanded && expanded->totalPurse && expanded->totalPurse->prizeType == TournamentPrizeType::Credits;
  return paysCredits ? std::optional(expanded->totalPurse->purse.WholePartOf(1)) : std::nullopt;
}

// ---- The prizes of a tier
std::int64_t PayoutFor(const TournamentData& tournament, Tier tier) {
  // The last entry supplies the total. A tier without prizes gives 0, which also avoids calling
  // back() on an empty list.
  const auto found = TournamentPayouts::PrizesFor(tournament.prizes, tier);
  const auto paid = tournament.isGiftPrize ? TournamentPrizeType::PhysicalGoods : TournamentPrizeType::Credits;
  return found.empty() ? 0 : found.back()->Worth(paid);
}
}  // namespace TournamentFacts
