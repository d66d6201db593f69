#pragma once
#include <map>
#include <optional>
#include <vector>

#include "net/transport/router/CallRouterRequest.h"

// Two players of a bracket. A place without a player has the number 0, an open match the winner 0. Scores are texts:
// empty before the player has played, "WD" for one who gave up.
struct BracketTournamentRoundScoreData {
  std::int32_t number = 0;
  std::int32_t csUserId1 = 0, csUserId2 = 0, winnerCsUserId = 0;
  std::string username1, username2, score1, score2;
  void Fields(XmlFields& f);
};

struct BracketTournamentScoresResult : CallRouterResult {
  // By round, from 1; the first half of a round stands in the left half of the bracket. Absent is not the same as none:
  // rounds that nobody plays are complete.
  std::optional<std::map<std::int32_t, std::vector<BracketTournamentRoundScoreData>>> bracketTournamentScores;
  void Fields(XmlFields& f);
};
