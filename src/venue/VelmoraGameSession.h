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
  std::shared_ptr<ShotResult> shotResult;  // null for shots from before the player returned to the game
  ScoreResult scoreResult;
  TargetResult targetResult;

  bool HasMissedTarget() const { return targetResult.ring == -1 && targetResult.segment == -1; }
};

// One player's shots and score in a venue's game.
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

// The venue's room that the player is in, and the current game there. A room has one game after the other.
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
  std::vector<std::shared_ptr<Player>> opponents;  // all other players in the room
  std::map<std::string, std::int32_t> colorData;   // indexes of colours, by user id

  // The room's game
  GameState state = GameState::None;
  VelmoraGameMode velmoraGameMode = VelmoraGameMode::None;
  SteadyTime startTime;  // of a pending game
  SteadyTime endTime;    // of a running game
  VelmoraGameRules rules;
  std::optional<VelmoraGameEndResult> velMoraGameEndResult;  // of the last game
  std::map<int, std::string> playerMilestones;               // by points: the first player to reach them
  bool shotSessionComplete = false;                          // the player has hit all balls, or the time is up
  bool waitingForFinalScoreCardDisplay = false;
  bool isOwnBallInTheAir = false;   // The ball's points are already counted, but not shown yet.
  Ref<LobbyEventQueue> newsBefore;  // events that arrived before the room opened

  // The players of the game. Functions return null if they find nothing.
  VelmoraShots ShotSession() const;  // the signed-in player's
  VelmoraShots GetShotSession(const std::string& userId) const;
  std::vector<VelmoraShots> AllShotSessions() const;
  std::vector<VelmoraShots> SortedShotSessions() const;  // the best first
  void AddShotSession(const std::shared_ptr<Player>& player);
  void AddShotSession(const std::shared_ptr<Player>& player, const VelmoraShotsSoFar& shots);
  void ClearShotSessions();

  std::shared_ptr<Player> ActivePlayer() const override;
  int FindPlayerIndexByPlayerId(const std::string& playerId) const override;  // index of the player's colour
  bool IsMultiplayer() const override { return false; }

 private:
  bool CanAddPlayer(const Player& player) const;
  std::map<std::string, VelmoraShots> playerShotSessions;  // by user id
};
