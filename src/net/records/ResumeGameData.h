/*
 * Models a game that is picked up again: the setup is inherited, and on top of it come the skins
 * totals, the awards, a state for each player and an optional shootout. Each player state carries
 * where the ball lies, the tournament details and the holes with their scores. Code that needs one
 * player's part goes through GetGameStateByUserId, which searches gameState.
 */
#pragma once
#include "core/terms/GameType.h"
#include "core/terms/TournamentEnums.h"
#include "net/records/GameSetupData.h"
#include "net/records/WireForms.h"
#include "progression/awards/Award.h"

// A game in progress: its setup and the state of each player.
struct ResumeGameData : GameSetupData {
  struct HoleState {
    std::int32_t score = 0;
    bool isComplete = false;
    bool isGIR = false;  // green in regulation
    bool isFairway = false;
    std::int32_t putts = 0;
    bool hasConcededHole = false;
    std::int32_t skinsWon = 0, skinsLost = 0, penalty = 0, distance = 0;
    std::string surface;
    std::int32_t pointsAwarded = 0;

    void Fields(XmlFields& f);
  };
  struct GameState {
    std::string userId, username, rank;

    // Where the ball lies
    std::optional<Vector3> finalPosition;
    std::string surfaceId;
    std::optional<float> surfaceDepth;
    std::string finalLieAngle, footAngle;
    std::int32_t totalScore = 0;
    std::string tournamentId, tournamentPath, tournamentGroupId;
    std::optional<std::uint8_t> tournamentLeaderboardVersion;
    TournamentRoundType tournamentRoundType = TournamentRoundType::None;
    std::int32_t type = 0, tournamentSubType = 0, gameType = 0;
    bool usePass = false, useSuperPass = false;
    std::int32_t restrictSlowMeter = 0;
    std::vector<HoleState> holes;

    // The three numbers are kept raw and turned into the enum here. A gameType of 0 selects type,
    // and other values select tournamentSubType: with gameType 0, type 3 and tournamentSubType 5
    // the result has value 3, and with gameType 1 it has value 5.
    GameType ActualGameType() const { return ::GameType(gameType == 0 ? type : tournamentSubType); }
    void Fields(XmlFields& f);
  };
  struct Shootout {
    std::string shootoutId, sectionId;
    std::int32_t roundNumber = 0, roundCycle = 0, numOfHoles = 0;
    std::vector<std::string> userIds;
    void Fields(XmlFields& f);
  };

  bool isHioChallengeActive = false;
  std::int32_t nextUserActorNum = 0;  // who shoots next
  std::int32_t skinValuePerHole = 0, totalSkinsChallengeAmount = 0, skinsCarriedOver = 0, totalSkinsPotValue = 0;
  std::vector<Award> awards;
  std::vector<GameState> gameState;  // one for each player
  // Empty unless the game belongs to a shootout, so test it before use.
  std::optional<Shootout> shootout;

  const GameState& GetGameStateByUserId(const std::string& userId) const;
  void Fields(XmlFields& f);
};
