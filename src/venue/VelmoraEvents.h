#pragma once
#include "engine/data/DateTime.h"
#include "net/events/BaseEvent.h"

ENUM(VelmoraActorState, None, WaitingToPlay, Playing)

// The wind of a venue's game, its shots and what they can win.
struct VelmoraGameRules {
  struct BonusTarget {
    std::int32_t shotNumber = 0;
    std::string targetId;
    void Fields(XmlFields& f);
  };

  float windSpeed = 0, windSpeedVar = 0, windSpeedJit = 0, windDirection = 0, windDirectionVar = 0;
  float windDirectionJit = 0;
  std::int32_t maxShots = 0;        // balls for each player
  std::int32_t bonusShotIndex = 0;  // from 1
  std::int32_t bonusShotPoints = 0;
  std::vector<BonusTarget> bonusTargets;  // in the order of the shots

  void Fields(XmlFields& f);
};

// A game of the room will start.
struct VelmoraGamePendingEvent : BaseEvent {
  std::string gameId;
  std::int32_t totalSecondsToStart = 0;
  DateTime utcNow;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct VelmoraStartEvent : BaseEvent {
  struct StartingPlayer {
    std::string userId;
    std::int32_t active = 0;  // 1: plays
    void Fields(XmlFields& f);
  };

  std::string gameId;
  DateTime utcNow;
  std::vector<StartingPlayer> players;
  VelmoraGameRules rules;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// A player came into the room.
struct VelmoraJoinEvent : BaseEvent {
  std::string gameId, userId, username;
  VelmoraActorState playerState = VelmoraActorState::None;
  std::int32_t gsActorNr = 0;
  std::optional<std::int32_t> totalSecondsToStart;  // absent: no game is pending
  DateTime utcNow;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

struct VelmoraGameEndEvent : BaseEvent {
  struct GameResultData {
    std::string userId, score;
    std::int32_t rank = 0, coinsEarned = 0, coinsEarnedWeek = 0;
    void Fields(XmlFields& f);
  };

  std::int32_t winnerActorNr = 0;
  std::string winnerUsername;
  DateTime utcNow;
  std::vector<GameResultData> results;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// The players' colours.
struct VelmoraPlayerDataEvent : BaseEvent {
  struct PlayerData {
    std::string userId;
    std::int32_t colorIndex = 0;
    void Fields(XmlFields& f);
  };

  std::vector<PlayerData> data;
  void Fields(XmlFields& f) override;
};

// The state of the room's game, for a player who returns.
struct VelmoraRejoinGameEvent : BaseEvent {
  struct Shot {
    std::int32_t number = 0, score = 0;
    void Fields(XmlFields& f);
  };
  struct ShotSession {
    std::string userId;
    std::vector<Shot> shots;
    void Fields(XmlFields& f);
  };

  std::string gameId;
  std::optional<std::int32_t> timeTillEndOfGame;    // of a running game
  std::optional<std::int32_t> totalSecondsToStart;  // of a pending one
  DateTime utcTimeNow;
  std::vector<ShotSession> playerShotSessions;
  std::vector<VelmoraPlayerDataEvent::PlayerData> data;
  VelmoraGameRules rules;

  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

using VelmoraShotsSoFar = std::vector<VelmoraRejoinGameEvent::Shot>;

struct VelmoraWaitingForPlayersEvent : BaseEvent {
  std::string gameId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// The running game, for a player who enters the room. The server has no event code for it. Nothing in the
// game uses it yet.
struct VelmoraJoinActiveGameEvent : BaseEvent {
  std::string gameId;
  std::int32_t timeTillEndOfGame = 0;  // seconds
  std::vector<VelmoraRejoinGameEvent::ShotSession> playerShotSessions;
  std::vector<VelmoraGameRules::BonusTarget> bonusTargets;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};

// The room has a new host.
struct VelmoraGameModeratorChangedEvent : BaseEvent {
  std::string userId;
  std::string ToBreadcrumb() const override;
  void Fields(XmlFields& f) override;
};
