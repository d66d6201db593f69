#include "tournaments/lists/PastLeaderboard.h"

#include "menu/links/NotBuiltFeature.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"

namespace PastLeaderboard {
static bool IsBracket(const BaseTournamentData& tournament) {
  const auto listed = TournamentLogic::GetTournamentData(tournament.id, tournament.type, EventCalendarType::Bracket);
  if (dynamic_cast<const BracketTournamentData*>(&tournament) ||
      dynamic_cast<const BracketTournamentData*>(listed.get())) {
    return true;
  }
  const auto ofClub = TournamentLogic::GetCountryClubExtendedTournamentData(tournament.id);
  return ofClub && ofClub->tournamentType == GameType::Bracket;
}

Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament) {
  if (IsBracket(*tournament)) {
    co_await Call(Tournaments2021BracketLeaderboardCommand::Create(owner, tournament));
  } else {
    co_await NotBuiltFeature(owner, "tournaments: the leaderboard of one that has ended");
  }
}
}  // namespace PastLeaderboard
