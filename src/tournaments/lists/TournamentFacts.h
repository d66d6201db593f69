#pragma once
#include <cstdint>
#include <optional>
#include <string>

#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"

// What cards tell of a tournament, whichever kind of record describes it.
namespace TournamentFacts {
const ReadyGoTournamentData* AsReadyGo(const BaseTournamentData& tournament);  // brackets, too; otherwise none
const std::vector<Round>& Rounds(const BaseTournamentData& tournament);
const Round* CurrentRound(const BaseTournamentData& tournament);  // the first of ready-go tournaments and brackets
bool HasEntered(const BaseTournamentData& tournament);            // the player

// Of ready-go tournaments and brackets: nobody else comes in. Until then they have no end.
bool IsFieldComplete(const BaseTournamentData& tournament);
// The ranking of one is a surprise until everybody is in and the player, who stands there as told, has played.
bool IsRankingSecret(const ReadyGoTournamentData& tournament, PlayerTournamentStatus status);

bool AllowsWearables(const BaseTournamentData& tournament);

std::string EntryFee(const BaseTournamentData& tournament);               // "50" or "Free"
std::string EndDate(const BaseTournamentData& tournament);                // "June 30"
std::optional<std::int64_t> Purse(const BaseTournamentData& tournament);  // all credits to win, if it pays credits

// All that the player's tier can win: in credits, or the worth of the goods.
std::int64_t PayoutFor(const TournamentData& tournament, Tier tier);
}  // namespace TournamentFacts
