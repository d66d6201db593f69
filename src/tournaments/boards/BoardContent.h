#pragma once
#include "core/terms/Tier.h"
#include "tournaments/TournamentLeaderboardData.h"
#include "ui/widgets/RankingRow.h"

struct BaseTournamentData;
struct TournamentData;

// What stands where on a tournament's board. The order and the places are the server's; what differs between the boards
// is who leads, who is listed, and where the cut is drawn.
struct BoardContent {
  std::vector<Standing> leaders;  // above the list
  std::vector<Standing> standings;
  std::vector<RankingLine> lines;
  std::optional<Standing> own;  // when the player is in neither, and below
  bool isOwnAbove = false;
  int roundColumns = 0;
  bool isInFeet = false;  // what is counted

  struct Source {
    const BaseTournamentData& tournament;
    const TournamentData* details;  // absent: there are no rounds and no cut
    const std::vector<TournamentLeaderboardData>& rows;
  };
  // The calendar's: the first leads, of whichever tier; the others are those of one tier, or all with the default.
  static BoardContent OfCalendar(const Source& source, Tier tier);
  // Whoever the full record names leads.
  static BoardContent OfReadyGo(const Source& source);
  // All who are first lead.
  static BoardContent OfCurrent(const Source& source);
};
