#pragma once
#include "core/terms/TournamentEnums.h"
#include "ui/widgets/RankingRow.h"

struct Cutline;
struct ITournamentLeaderboardData;
struct TournamentData;

// How the boards of tournaments word what the server sends.
namespace TournamentStanding {
// A place of the ranking. Without the full record there are no columns for rounds, and prizes are credits.
Standing Of(const ITournamentLeaderboardData& row, TournamentType type, const TournamentData* details);

std::string Score(const std::string& score, TournamentType type);       // "71", "123.45", or the text as it is
std::string FinalScore(const std::string& score, TournamentType type);  // "WD" when there is none
std::string CutText(const Cutline& cut);                                // "Top 50 go on"

int RoundColumns(const TournamentData* details);  // none for a single round: its score is the total
}  // namespace TournamentStanding
