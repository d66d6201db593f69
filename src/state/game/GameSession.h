#pragma once
#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/terms/GameType.h"
#include "core/terms/SwingDeviceType.h"
#include "core/text/SteadyTime.h"
#include "engine/data/Guid.h"
#include "engine/object/Object.h"

class GameSetupRequest;
class Texture;
struct BallEffect;
struct BaseEvent;
struct CourseDef;
struct GearStats;
struct HIOHole;
struct HoleData;
struct HoleSession;
struct InGameShootoutsNavSession;
struct Player;
struct PlayerGameSession;
struct PlayerHoleSession;
struct PracticeGreen;
struct TeamGameSession;
struct Teams;
struct TeeCode;
struct TeeNode;
struct TournamentDef;
struct TurfWarData;
enum class GameStateType;
enum class MpHoleGroup;
enum class NextShotPotential;
enum class StrokePlayType;
enum class TournamentRoundType;

// The current game. The client session owns it, and `GameLogic` fills and changes it. The `holeSessions` of the game,
// its players and its teams share the same indices, in order of play.
struct GameSession {
  GameSession();
  virtual ~GameSession();

  // Kind of game
  std::string gameId;
  GameType gameType = GameType::None;
  Ref<GameSetupRequest> gameSetupRequest;  // to start it again
  SwingDeviceType swingDeviceType = SwingDeviceType::None;
  std::string coinsEntryFee;   // empty outside coin games; "-1": all coins
  std::string setOfTheWeekId;  // the club set that all players use
  std::shared_ptr<const PracticeGreen> practiceGreen;
  std::shared_ptr<InGameShootoutsNavSession> inGameShootoutsNavSession;
  MpHoleGroup holeGroup{};
  bool restrictSlowMeter = false, apparelBonusActive = true;

  // Course
  std::string courseId, courseDefUrl, teeMarkerAssetId, flagAssetId;
  std::shared_ptr<const CourseDef> courseDef;
  std::vector<TeeCode> teeCodes;  // one for each player and hole
  std::vector<TeeNode> teeNodes;  // the course's nodes, then one per hole (empty unless a tie-break hole)
  std::vector<std::shared_ptr<HoleSession>> holeSessions;
  std::int32_t currentHoleIndex = 0;
  std::shared_ptr<HoleData> activeHoleData;  // loaded data of the current hole
  Ref<Texture> puttPreviewTexture, ruvizuDidSponsorTexture;

  // Players
  std::vector<std::shared_ptr<PlayerGameSession>> playerGameSessions;
  std::shared_ptr<PlayerGameSession> activePlayerGameSession;  // whose turn it is
  std::shared_ptr<const Teams> teams;
  std::vector<std::shared_ptr<TeamGameSession>> teamGameSessions;
  std::vector<BallEffect> ballEffects;  // owned by the signed-in player
  bool hasAllBallEffects = false;       // false: only the equipped effect

  // Progress
  bool isComplete = false;
  std::optional<Guid> currentStateId;
  GameStateType currentServerGameState{};
  std::int32_t nextUserActorNum = -1;  // who shoots next; -1: nobody
  NextShotPotential nextShotPotential;
  std::deque<std::shared_ptr<const BaseEvent>> inbox;  // events from the server that no turn has handled yet
  std::int32_t skinsCarriedOver = 0, skinValuePerHole = 0;

  // The shot clocks
  float shotTimeout = 0;              // seconds, in a game with others
  std::int32_t shotTimeoutCount = 0;  // number of timeouts allowed
  std::int32_t shotClockSeconds = 0;  // in a tournament; 0: no clock
  std::optional<SteadyTime> activeShotTimeoutExpirationUtc;

  // The hole-in-one challenge
  std::int32_t hioChallengeAmount1 = 0, hioChallengeAmount2 = 0, hioChallengeAmount3 = 0;
  std::vector<HIOHole> hioHoles;

  // Tournament
  std::string tournamentId, tournamentGroupId, tournamentUrlPrefix;
  TournamentRoundType tournamentRoundType{};
  std::optional<std::uint8_t> tournamentLeaderboardVersion;
  std::shared_ptr<const TournamentDef> tournamentDef;
  bool isCustomCourseTournament = false;  // on a course that a club has put together

  // Contest between clubs
  bool isBattle = false, isSuperPassAvailable = false;
  std::string battleId;
  SteadyTime ccBattleEventEndDate;
  std::shared_ptr<const TurfWarData> turfWarState;

  bool IsTournament() const;  // false for the all-zero id
  bool IsShootouts() const { return inGameShootoutsNavSession != nullptr; }
  bool IsWinnersCircle() const { return gameType == GameType::WinnersCircle; }
  bool IsTeamGame() const { return gameType == GameType::AlternateShot; }
  bool HasEnabledSwingDevice() const { return swingDeviceType != SwingDeviceType::None; }
  std::size_t CountHoles() const;  // without those that decide a tie
  StrokePlayType GetStrokePlayType() const;

  // Return null if nothing is found.
  std::shared_ptr<HoleSession> ActiveHoleSession() const;
  std::shared_ptr<TeamGameSession> ActiveTeamSession() const;
  PlayerHoleSession* ActiveTeamHoleSession() const;
  std::shared_ptr<PlayerGameSession> FindPlayerGameSessionByPlayerId(const std::string& playerId) const;
  std::shared_ptr<PlayerGameSession> FindTeammateSessionByUserId(const std::string& userId) const;
  std::shared_ptr<TeamGameSession> FindTeamSessionByTeamId(const std::string& teamId) const;
  std::shared_ptr<TeamGameSession> FindTeamSessionByUserId(const std::string& userId) const;
  const HIOHole* FindHioChallenge(const std::string& holeId, const std::string& teeId) const;

  // Returns a player's or a team's record of the current hole.
  template <class Side>
  PlayerHoleSession& CurrentHoleOf(Side& side) const {
    return side.holeSessions.at(std::size_t(currentHoleIndex));
  }

  void AddPlayerGameSession(std::shared_ptr<PlayerGameSession> session);
  void RemovePlayerGameSession(const std::shared_ptr<PlayerGameSession>& session);
  void AddTeamGameSession(std::shared_ptr<TeamGameSession> session);
  bool MoreThanOnePlayer() const;  // players who have forfeited don't count
  int MultiplayerCount() const { return int(playerGameSessions.size()); }

  // Computed at the first call, for the gear that the signed-in player wears then. Later changes only affect the next
  // game.
  const std::vector<GearStats>& LocalPlayerGearStats();

  // Games in a venue override some of these.
  virtual GameMode GetGameMode() const { return gameMode; }
  virtual void SetGameMode(GameMode mode) { gameMode = mode; }
  virtual float GetGreenSpeed() const { return greenSpeed; }
  virtual void SetGreenSpeed(float speed) { greenSpeed = speed; }
  virtual CourseMode GetCourseMode() const { return courseMode; }
  virtual void SetCourseMode(CourseMode mode) { courseMode = mode; }
  virtual std::shared_ptr<Player> ActivePlayer() const;
  virtual void SetActivePlayer(const Player& player);  // nobody's turn if the player isn't in the game
  virtual PlayerHoleSession& ActivePlayerHoleSession() const;
  virtual int FindPlayerIndexByPlayerId(const std::string& playerId) const;  // -1: none
  virtual bool IsMultiplayer() const { return playerGameSessions.size() > 1; }

 private:
  GameMode gameMode = GameMode::Ranked;
  float greenSpeed = 0;
  CourseMode courseMode = CourseMode::Full;
  std::shared_ptr<const std::vector<GearStats>> localPlayerGearStats;
};
