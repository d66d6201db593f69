#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "state/game/GameSession.h"

struct ShotResult;

// A shot in a venue's game, with what it has scored.
struct VelMoraShot {
  struct ScoreResult {
    std::int32_t score = 0, bonusMultiplier = 0;
  };
  struct TargetResult {
    std::string target;
    std::int32_t ring = 0, segment = 0;
  };
  std::shared_ptr<ShotResult> shotResult;
  ScoreResult scoreResult;
  TargetResult targetResult;
};

// A venue's game as one of its players plays it.
struct VelmoraShotSession {
  std::shared_ptr<Player> player;
  std::int32_t totalScore = 0;
  std::vector<VelMoraShot> shotResults;
  std::vector<std::int32_t> currentSequence;  // the last three scores

  void AddToShotSequence(std::int32_t score) {
    currentSequence.push_back(score);
    if (currentSequence.size() > 3) currentSequence.erase(currentSequence.begin());
  }
  int CurrentShot() const { return int(shotResults.size()); }
  const VelMoraShot* GetLastShotResult() const { return shotResults.empty() ? nullptr : &shotResults.back(); }
};

enum class VelmoraGameMode { None, VelMora };

// A game played from a venue's hitting bays.
struct VelmoraGameSession : GameSession {
  enum class GameState { None, Pending, Active, Complete, Destroyed };
  GameState state = GameState::None;
  VelmoraGameMode velmoraGameMode = VelmoraGameMode::None;
  std::vector<std::shared_ptr<Player>> opponents;
  std::shared_ptr<VelmoraShotSession> shotSession;  // the signed-in player's
  std::vector<std::shared_ptr<VelmoraShotSession>> allShotSessions;
  float windSpeed = 0, windSpeedVar = 0, windSpeedJit = 0, windDirection = 0, windDirectionJit = 0;

  std::shared_ptr<VelmoraShotSession> GetShotSession(const std::string& userId) const {
    const auto found = std::ranges::find(allShotSessions, userId, [](const auto& one) { return one->player->userId; });
    return found == allShotSessions.end() ? nullptr : *found;
  }
};
