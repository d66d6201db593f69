#include "tournaments/lists/PastLeaderboard.h"

#include "menu/links/NotBuiltFeature.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/Tournaments2021BracketLeaderboardCommand.h"

namespace PastLeaderboard {
static bool IsBracket(const BaseTournamentData& tournament) {
  if (dynamic_cast<const BracketTournamentData*>(&tournament)) return true;
  const auto ofClub = TournamentLogic::GetCountryClubExtendedTournamentData(tournament.id);
  return ofClub && ofClub->tournamentType == GameType::Bracket;
}

Routine Show(Ref<BaseCommand> owner, std::shared_ptr<BaseTournamentData> tournament) {
  if (IsBracket(*tournament)) {
    co_await Call(Tournaments2021BracketLeaderboardCommand::Create(owner));
  } else {
    co_await NotBuiltFeature(owner, "tournaments: the leaderboard of one that has ended");
  }
}
}  // namespace PastLeaderboard
