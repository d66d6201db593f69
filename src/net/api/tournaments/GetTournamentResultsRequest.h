/*
 * Fetches from the store service a result that pairs the winner of a tournament with the player.
 * The request takes no arguments and goes out with bearer access.
 */
#pragma once
#include "net/transport/store/StoreRequest.h"

struct PlayerTournamentResult {
  static constexpr const char* XmlName = "PlayerTournamentResult";

  std::string tournamentId, tournamentName, tournamentImage;
  std::int32_t winnerId = 0;
  std::string winnerName, winnerImage;
  std::int32_t winnerPosition = 0;
  // Scores and payouts are text, while ids and positions are numbers.
  std::string winnerScore, winnerPayout;
  std::int32_t playerId = 0;
  std::string playerName, playerImage;
  std::int32_t playerPosition = 0;
  std::string playerScore, playerPayout;
  void Fields(XmlFields& f);
};

// The player's best place in a tournament that just ended.
class GetTournamentResultsRequest final : public StoreRequest<PlayerTournamentResult> {
 public:
  GetTournamentResultsRequest() : StoreRequest("/tournamentresults/player/top", Access::Bearer) {}
};
