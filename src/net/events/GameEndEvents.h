/*
 * Declares the records for game and challenge results; per-player values sit in nested structs
 * that the events hold in lists.
 */
#pragma once
#include "net/events/BaseEvent.h"
#include "net/events/GameEnums.h"

// Events about the result of a game

struct GameEndEvent : BaseEvent {
  struct GameResultData {
    // A score is text and can hold this value, so check for it before turning a score into a
    // number.
    static constexpr const char* INVALID_SCORE = "NE";

    std::int32_t actorNum = 0;
    std::string userId, teamId, score;
    // The optional keeps a value that wasn't given apart from zero.
    std::optional<std::int32_t> skinsWon;
    void Fields(XmlFields& f);
  };

  GameResultReason resultReason = GameResultReason::Regular;
  std::int32_t winner = 0;  // actor number
  std::string winnerUsername;
  std::int32_t stake = 0, fee = 0, purse = 0;
  std::vector<GameResultData> results;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct HeadToHeadChallengeEvent : BaseEvent {
  struct Winner {
    std::string userId;
    void Fields(XmlFields& f);
  };
  struct PlayerCoins {
    std::string userId;
    std::int64_t coins = 0;
    void Fields(XmlFields& f);
  };

  std::string gameId, firstPlayerUserId, secondPlayerUserId, winnerUserId;
  std::int64_t stakePerPlayer = 0, coinsWon = 0;
  // May hold no list at all, which differs from an empty one.
  std::optional<std::vector<Winner>> winnersArray;
  std::optional<std::vector<PlayerCoins>> coinsWonArray;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
