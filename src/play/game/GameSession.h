#pragma once
#include <memory>
#include <string>
#include <vector>

#include "devices/SwingDeviceType.h"
#include "play/game/GameType.h"
#include "play/shot/ShotParameters.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleSession.h"
#include "player/Player.h"
#include "shop/gear/GearDef.h"
#include "tournaments/TournamentDef.h"

// One hole as one player has played it.
struct PlayerHoleSession {
  bool isComplete = false;  // holed out, or done with it
  std::int32_t score = 0;
};

// A game as one of its players plays it.
struct PlayerGameSession {
  std::shared_ptr<Player> player;
  std::vector<PlayerHoleSession> holeSessions;     // one for each hole of the game
  std::shared_ptr<ShotParameters> shotParameters;  // once the game is set up
  std::int32_t totalScore = 0;
  BallSetItem equippedBallSet;
  bool usedCountryClubPass = false, usedSuperPass = false;
};

// The game being played. The client session holds the one there is.
struct GameSession {
  virtual ~GameSession() = default;

  std::string gameId, courseId;
  std::string tournamentId;  // empty outside tournaments
  GameType gameType = GameType::None;
  std::shared_ptr<const CourseDef> courseDef;
  std::shared_ptr<const TournamentDef> tournamentDef;  // of a tournament's game
  bool isCustomCourseTournament = false, isShootouts = false;
  std::int32_t currentHoleIndex = 0;
  std::vector<std::shared_ptr<HoleSession>> holeSessions;  // in the order of play
  std::vector<TeeNode> teeNodes;                           // the tees of its course
  std::vector<std::shared_ptr<PlayerGameSession>> playerGameSessions;
  std::shared_ptr<PlayerGameSession> activePlayerGameSession;  // whose turn it is
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  bool isComplete = false;

  std::shared_ptr<HoleSession> ActiveHoleSession() const;  // absent when there is none at that place
  std::shared_ptr<PlayerGameSession> FindPlayerGameSessionByPlayerId(const std::string& playerId) const;
  // Of the gear that the signed-in player wore when this was first asked. What they put on later helps the next game.
  const std::vector<GearDef::GearStats>& LocalPlayerGearStats();

  // A venue's game answers these in its own way.
  virtual GameMode GetGameMode() const { return gameMode; }
  virtual void SetGameMode(GameMode mode) { gameMode = mode; }
  virtual CourseMode GetCourseMode() const { return courseMode; }
  virtual void SetCourseMode(CourseMode mode) { courseMode = mode; }
  virtual std::shared_ptr<Player> ActivePlayer() const {
    return activePlayerGameSession ? activePlayerGameSession->player : nullptr;
  }
  virtual bool IsMultiplayer() const { return playerGameSessions.size() > 1; }

 private:
  GameMode gameMode = GameMode::Ranked;
  CourseMode courseMode = CourseMode::Full;
  std::optional<std::vector<GearDef::GearStats>> localPlayerGearStats;
};
