/*
 * Opens the fitting leaderboard for a past tournament and waits until it is closed.
 */
#include "tournaments/lists/PastLeaderboard.h"

#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/boards/Tournaments2021LeaderboardCommand.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"
#include "ui/BasePanel.h"
#include "ui/Covered.h"

namespace PastLeaderboard {
// The record passed in may be of a general type that doesn't reveal a bracket, so the calendar's
// record and the club's record are checked too. A missing calendar record is fine, as dynamic_cast
// turns null into null.
static bool IsBracket(const BaseTournamentData& tournament) {
  const auto listed = TournamentLogic::GetTournamentData(tournament.id, tournament.type, EventCalendarType::Bracket);
  if (dynamic_cast<const BracketTournamentData*>(&tournament) ||
      dynamic_cast<const BracketTournamentData*>(listed.get())) {
    return true;
  }
  const auto ofClub = TournamentLogic::GetCountryClubExtendedTournamentData(tournament.id);
  return ofClub && ofClub->tournamentType == GameType::Bracket;
}

Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament, Ref<BasePanel> below) {
  // Lives in the routine's frame, so it lasts until the awaited leaderboard has finished.
  const Covered hidden{below};
  if (IsBracket(*tournament)) {
    co_await Call(Tournaments2021BracketLeaderboardCommand::Create(owner, tournament));
  } else {
    co_await Call(Tournaments2021LeaderboardCommand::Create(owner, tournament));
  }
}
}  // namespace PastLeaderboard
