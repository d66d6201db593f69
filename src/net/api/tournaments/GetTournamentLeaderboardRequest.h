/*
 * Describes a game server query for a tournament's leaderboard and the tree that its answer fills,
 * from tiers down to the scores of single rounds. Unlike the paged requests, it has no page
 * number.
 */
#pragma once
#include "net/transport/game/GameServerRequest.h"
#include "net/transport/game/RequestParameters.h"

struct RoundPar {
  std::int32_t par = 0;
  void Fields(XmlFields& f);
};

struct RoundScore {
  // Text, whereas the par of a round is a number; parse it before doing arithmetic with both.
  std::string score;
  void Fields(XmlFields& f);
};

struct LeaderboardScoreItem {
  std::string userId, username;
  std::int32_t pos = 0;
  std::string totalScore;
  std::int32_t totalPar = 0;
  std::string country;
  std::vector<RoundPar> roundPars;
  std::vector<RoundScore> roundScores;
  void Fields(XmlFields& f);
};

// One tier with its cutline, given both as a position and as a score, and the rows of its players.
struct LeaderboardTierItem {
  std::string tierName, tierCode;
  std::int32_t cutlinePosition = 0, cutlineScore = 0;
  std::vector<LeaderboardScoreItem> scores;
  void Fields(XmlFields& f);
};

struct TournamentLeaderboard {
  std::int32_t roundCount = 0;
  bool hasPlayoffRound = false;
  std::vector<LeaderboardTierItem> tiers;
  void Fields(XmlFields& f);
};

// The requesting user's row, along with the tier it belongs to, since the row itself names no
// tier.
struct TournamentUserScore {
  std::string tierName, tierCode;
  LeaderboardScoreItem score;
  void Fields(XmlFields& f);
};

struct GetTournamentLeaderboardResponse : BaseResponse {
  TournamentLeaderboard leaderboard;
  // Optional, so test it before use; the leaderboard beside it is always present as an object,
  // though its tiers may be empty.
  std::optional<TournamentUserScore> userScore;
  void Fields(XmlFields& f);
};

// Nothing in the game uses it yet.
class GetTournamentLeaderboardRequest final : public GameServerRequest<GetTournamentLeaderboardResponse> {
 public:
  std::string tournamentId;

  GetTournamentLeaderboardRequest() : GameServerRequest("GetTournamentLeaderboard") {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override {
    parameters.Add("TournamentId", tournamentId);
  }
};
