#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"

// Properties of a tournament that its cards show, for any kind of record.
namespace TournamentFacts {
const ReadyGoTournamentData* AsReadyGo(const BaseTournamentData& tournament);  // also for brackets; otherwise null
const std::vector<Round>& Rounds(const BaseTournamentData& tournament);
const Round* CurrentRound(const BaseTournamentData& tournament);  // always the first for ready-go and brackets
bool HasEntered(const BaseTournamentData& tournament);            // whether the player has entered

// False while a ready-go tournament or a bracket still accepts players; until then, it has no end date.
bool IsFieldComplete(const BaseTournamentData& tournament);
// The ranking is hidden until the field is complete and the player has played. `status` is the player's current one.
bool IsRankingSecret(const ReadyGoTournamentData& tournament, PlayerTournamentStatus status);

bool AllowsWearables(const BaseTournamentData& tournament);

std::string EntryFee(const BaseTournamentData& tournament);               // "50" or "Free"
std::string EndDate(const BaseTournamentData& tournament);                // "June 30"
std::optional<std::int64_t> Purse(const BaseTournamentData& tournament);  // all credits to win, if it pays credits

// The total prizes of a tier: credits, or the value of the goods.
std::int64_t PayoutFor(const TournamentData& tournament, Tier tier);
}  // namespace TournamentFacts
