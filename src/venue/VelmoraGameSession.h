#pragma once
#include <map>
#include <memory>
#include <vector>

#include "state/game/GameSession.h"
#include "venue/VelMoraGameSettings.h"
#include "venue/VelmoraEvents.h"

class LobbyEventQueue;
struct Player;
struct ShotResult;

// A shot in a venue's game, with what it has scored.
struct VelMoraShot {
  struct ScoreResult {
    std::int32_t score = 0, bonusMultiplier = 0;
  };
  struct TargetResult {
    std::string target;
    std::int32_t ring = 0, segment = 0;  // both -1: missed
  };
  std::shared_ptr<ShotResult> shotResult;  // absent when the player has come back since
  ScoreResult scoreResult;
  TargetResult targetResult;

  bool HasMissedTarget() const { return targetResult.ring == -1 && targetResult.segment == -1; }
};

// A venue's game as one of its players plays it.
struct VelmoraShotSession {
  std::shared_ptr<Player> player;
  std::int32_t totalScore = 0;
  std::vector<VelMoraShot> shotResults;
  std::vector<std::int32_t> currentSequence;  // the last three scores

  void AddToShotSequence(std::int32_t score);
  int CurrentShot() const { return int(shotResults.size()); }
  const VelMoraShot* GetLastShotResult() const { return shotResults.empty() ? nullptr : &shotResults.back(); }
};
using VelmoraShots = std::shared_ptr<VelmoraShotSession>;

enum class VelmoraGameMode { None, VelMora };

// The room of a venue in which the player is, and the game that is on there. One follows the other.
struct VelmoraGameSession : GameSession {
  enum class GameState { None, Pending, Active, Complete, Destroyed };
  struct VelmoraGameEndResult {
    std::int32_t winnerActorNum = 0;
    std::string winnerUsername;
    std::vector<VelmoraGameEndEvent::GameResultData> results;
  };

  // The room
  VelMoraGameSettings gameSettings;
  std::string hostUserId;
  std::vector<std::shared_ptr<Player>> opponents;  // everybody else who is there
  std::map<std::string, std::int32_t> colorData;   // indexes of colours, by user id

  // Its game
  GameState state = GameState::None;
  VelmoraGameMode velmoraGameMode = VelmoraGameMode::None;
  SteadyTime startTime;  // of a pending one
  SteadyTime endTime;    // of the one that is on
  VelmoraGameRules rules;
  std::optional<VelmoraGameEndResult> velMoraGameEndResult;  // of the last one
  std::map<int, std::string> playerMilestones;               // who had so many points first
  bool shotSessionComplete = false;                          // the player has hit all balls, or the time is up
  bool waitingForFinalScoreCardDisplay = false;
  bool isOwnBallInTheAir = false;   // Its points count already, but the player hasn't seen them.
  Ref<LobbyEventQueue> newsBefore;  // what the room hears of when it opens

  // Who plays in it. What finds nothing answers none.
  VelmoraShots ShotSession() const;  // the signed-in player's
  VelmoraShots GetShotSession(const std::string& userId) const;
  std::vector<VelmoraShots> AllShotSessions() const;
  std::vector<VelmoraShots> SortedShotSessions() const;  // the best first
  void AddShotSession(const std::shared_ptr<Player>& player);
  void AddShotSession(const std::shared_ptr<Player>& player, const VelmoraShotsSoFar& shots);
  void ClearShotSessions();

  std::shared_ptr<Player> ActivePlayer() const override;
  int FindPlayerIndexByPlayerId(const std::string& playerId) const override;  // that of the colour
  bool IsMultiplayer() const override { return false; }

 private:
  bool CanAddPlayer(const Player& player) const;
  std::map<std::string, VelmoraShots> playerShotSessions;  // by user id
};
