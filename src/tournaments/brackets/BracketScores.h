#pragma once
#include <map>
#include <optional>
#include <vector>

#include "net/transport/router/CallRouterRequest.h"

// A match of a bracket. A user id of 0 means an empty seat, a winner of 0 an open match. Scores are strings: empty
// before the player has played, "WD" after a withdrawal.
struct BracketTournamentRoundScoreData {
  std::int32_t number = 0;
  std::int32_t csUserId1 = 0, csUserId2 = 0, winnerCsUserId = 0;
  std::string username1, username2, score1, score2;
  void Fields(XmlFields& f);
};

struct BracketTournamentScoresResult : CallRouterResult {
  // Matches by round, from 1; the first half of each round is on the left side of the bracket. If the map is present
  // but lacks a round, that round is complete.
  std::optional<std::map<std::int32_t, std::vector<BracketTournamentRoundScoreData>>> bracketTournamentScores;
  void Fields(XmlFields& f);
};
