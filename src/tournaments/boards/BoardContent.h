#pragma once
#include "core/terms/Tier.h"
#include "tournaments/TournamentLeaderboardData.h"
#include "ui/widgets/RankingRow.h"

struct BaseTournamentData;
struct TournamentData;

// The content of a tournament's board. The order and the positions come from the server; the boards differ in who is
// shown as leader, who is listed, and where the cut is drawn.
struct BoardContent {
  std::vector<Standing> leaders;  // above the list
  std::vector<Standing> standings;
  std::vector<RankingLine> lines;
  std::optional<Standing> own;  // the player's own row, if it is in neither list
  bool isOwnAbove = false;
  int roundColumns = 0;
  bool isInFeet = false;  // scores are distances

  struct Source {
    const BaseTournamentData& tournament;
    const TournamentData* details;  // null: no rounds and no cut
    const std::vector<TournamentLeaderboardData>& rows;
  };
  // For calendar tournaments: the overall leader, and a list of one tier, or of all players with `Tier::Default`.
  static BoardContent OfCalendar(const Source& source, Tier tier);
  // For ready-go tournaments: the full record names the leader.
  static BoardContent OfReadyGo(const Source& source);
  // For the ranking opened from a tournament's card: up to three players in first place lead.
  static BoardContent OfCurrent(const Source& source);
};
