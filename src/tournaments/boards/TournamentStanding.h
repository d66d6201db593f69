#pragma once
#include "core/terms/TournamentEnums.h"
#include "ui/widgets/RankingRow.h"

struct Cutline;
struct ITournamentLeaderboardData;
struct TournamentData;

// Texts for the tournament boards from the server's data.
namespace TournamentStanding {
// Returns a row of the ranking. Without `details`, there are no columns for rounds, and prizes are in credits.
Standing Of(const ITournamentLeaderboardData& row, TournamentType type, const TournamentData* details);

std::string Score(const std::string& score, TournamentType type);       // "71", "123.45", or the text as it is
std::string FinalScore(const std::string& score, TournamentType type);  // "WD" when there is none
std::string CutText(const Cutline& cut);                                // "Top 50 go on"

int RoundColumns(const TournamentData* details);  // 0 for a single round, whose score is the total
}  // namespace TournamentStanding
