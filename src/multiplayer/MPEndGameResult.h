#pragma once
#include "net/events/GameEvents.h"
#include "net/records/WinnersCircleEvent.h"

// How the last game against others ended, as the server's events told it.
struct MPEndGameResult {
  struct HeadToHeadChallegeResult {
    std::int64_t coinsWon = 0, stakePerPlayer = 0;
    std::string firstPlayerUserId, secondPlayerUserId;
    std::vector<HeadToHeadChallengeEvent::Winner> winnersArray;
    std::vector<HeadToHeadChallengeEvent::PlayerCoins> coinsWonArray;
  };
  struct GameEndResultResult {
    std::string winnerUsername;
    std::int32_t purse = 0, stake = 0;
    std::int32_t winnerActorNum = 0;  // of a team its number; -1: the server names no single winner
    std::vector<GameEndEvent::GameResultData> results;
  };

  HeadToHeadChallegeResult headToHeadResult;
  GameEndResultResult gameEndResult;
  WinnersCircleShotResult winnersCircleShotResult;
};
