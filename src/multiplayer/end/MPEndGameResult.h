#pragma once
#include "net/events/GameEndEvents.h"
#include "net/records/WinnersCircleEvent.h"

// Result of the last multiplayer game, according to the server's events. All screens use this result instead of ranking
// the players themselves.
struct MPEndGameResult {
  struct HeadToHeadChallegeResult {
    std::int64_t coinsWon = 0, stakePerPlayer = 0;
    std::string firstPlayerUserId, secondPlayerUserId;
    std::optional<std::vector<HeadToHeadChallengeEvent::Winner>> winnersArray;  // absent until a challenge has ended
    std::optional<std::vector<HeadToHeadChallengeEvent::PlayerCoins>> coinsWonArray;
  };
  using Row = GameEndEvent::GameResultData;
  struct GameEndResultResult {
    std::string winnerUsername;
    std::int32_t purse = 0, stake = 0;
    std::int32_t winnerActorNum = 0;  // team number in team games; -1: no single winner
    std::vector<Row> results;         // one for each player, or for each team
  };

  // Rows of `gameEndResult`. A winner without a row is a null pointer.
  using Rows = std::vector<const Row*>;
  Rows GetWinnersResult() const;
  Rows GetLosersResult() const;
  bool GetIsTieGame() const { return GetWinnersResult().size() > 1; }
  bool IsSkinsGame() const;  // also true without rows
  const Row* FindPlayerResult(const std::string& userId) const;
  std::int64_t GetCoinsWon(const std::string& userId) const;

  HeadToHeadChallegeResult headToHeadResult;
  GameEndResultResult gameEndResult;
  WinnersCircleShotResult winnersCircleShotResult;
};
