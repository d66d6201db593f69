#pragma once
#include "clubs/CountryClubNewLevelMessage.h"
#include "core/terms/SwingType.h"
#include "net/records/GameSessionUpdateData.h"
#include "net/records/NextShotPotential.h"
#include "net/records/WireForms.h"
#include "play/shot/ShotResultAction.h"
#include "progression/awards/Award.h"
#include "progression/levels/LevelMessages.h"
#include "social/Message.h"

// A friend's best score on the hole.
struct FriendTopScore {
  std::string userId, username, imageUrl;
  std::int32_t score = 0;
  void Fields(XmlFields& f);
};

// The result of a shot: the ball's path and final position, all players' scores, and who is next.
struct BaseHitBallData : GameSessionUpdateData {
  // The ball's path, played back by the client
  std::int32_t gameFrames = 0, gameFps = 0;
  std::string gamePath, gameEvents, shotTime, physxVersion, orientation;

  // Final position
  std::string surface;        // "Cup": holed
  std::string newSurface;     // of the next shot; empty: the same
  std::int32_t distance = 0;  // to the pin, in hundredths of a foot
  Vector3 endPosition{};      // where the next shot starts
  float finalSurfaceDepth = 0, footAngle = 0;
  std::string finalLieAngle;
  ShotResultAction resultAction = ShotResultAction::Drop;
  std::int32_t penalty = 0;
  bool isBallLost = false, isBallLostButFound = false;
  bool isGIR = false;  // green in regulation
  bool isFairway = false;
  std::int32_t putts = 0;

  // The game
  bool isHoleForfeit = false;
  std::int32_t holeScore = 0, totalScore = 0, gsActorNr = 0;
  NextShotPotential nextShotPotential = NextShotPotential::None;
  std::int32_t isBattleOver = 0;
  std::vector<FriendTopScore> friendTopScores;

  // The venue's target game
  std::int32_t shotScore = 0, streakMultiplier = 0;
  std::string target;
  std::int32_t ring = 0, segment = 0;

  // The player's ball, experience and awards
  std::string ballId;
  std::int32_t ballCount = 0, ballDegradation = 0, ballRevision = 0;
  std::string ballEffectCode, ballEffectSubCode;
  std::int32_t ballEffectCount = 0, experience = 0;
  std::int64_t countryClubExperience = 0;
  std::vector<Award> awards;
  std::vector<NewLevelMessage> newLevelMessages;
  std::vector<NewTierMessage> newTierMessages;
  std::vector<CountryClubNewLevelMessage> newCountryClubLevelMessages;

  float DistanceFeet() const { return float(distance) / 100; }
  void Fields(XmlFields& f);
};

// Another player's shot.
struct RemoteHitBallData : BaseHitBallData {
  std::string clubId;
  SwingType swingType = SwingType::Chip;
  float power = 0, accuracy = 0, drawFade = 0;
  AccuracyRegion accuracyRegion = AccuracyRegion::None;
  Vector3 aimPos{};
  void Fields(XmlFields& f);
};

// The outcome of a hole-in-one challenge.
struct HioChallengeResult {
  std::string userId;
  bool hasWon = false;
  std::int32_t holeNumber = 0, payout = 0, type = 0;
  void Fields(XmlFields& f);
};

// The player's own shot.
struct LocalHitBallData : BaseHitBallData {
  std::string p;  // id of the shot's replay

  // Remaining aids
  std::int32_t ruvizuDidShotsLeft = 0, doraVezShotsLeft = 0, countSpeedUpBoost = 0, countSpeedUpBoostPlus = 0;
  std::int32_t countSpeedUpBoostUltra = 0, speedUpBoostShotsLeft = 0, speedUpBoostPlusShotsLeft = 0;
  std::int32_t speedUpBoostUltraShotsLeft = 0;
  std::optional<HioChallengeResult> hioChallengeResult;
  std::optional<Message> message;
  NextShotPotential resultStatus = NextShotPotential::None;

  void Fields(XmlFields& f);
};
