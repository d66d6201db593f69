#pragma once
#include "core/terms/Tier.h"
#include "net/records/PlayerEquippedBall.h"
#include "net/records/Scores.h"
#include "net/records/SwingMeterStats.h"
#include "net/transport/game/GameServerRequest.h"
#include "progression/XpReward.h"
#include "progression/awards/Award.h"

struct BestHoleScore {
  float score = 0;
  void Fields(XmlFields& f);
};

struct AwardLevelExperience {
  std::string awardId;
  AwardLevel awardLevel = AwardLevel::Tin;
  std::int32_t xp = 0;
  void Fields(XmlFields& f);
};

struct PlayerStats {
  std::string ravorerUserId, tierName;
  Tier tierCode = Tier::Hack;
  float avgDstToPin = 0, totalDistToPin = 0, totalPenalty = 0, totalScore = 0, totalGir = 0;
  float bestScore = 0, potBestScore = 0, avgScore = 0, avgDistanceToPin = 0, drivingAVG = 0;
  float drivingAccuracy = 0, greenInRegulation = 0, longestDrive = 0, longestPuttMade = 0, par3sAVG = 0;
  float par4sAVG = 0, par5sAVG = 0, puttsPerHoleAVG = 0, sandSaves = 0, scrambling = 0, totalDistanceOfMadePutts = 0;
  float totalDriving = 0;
  std::int32_t standing = 0, birdies = 0, bogeys = 0, currentScore = 0, dblBogeysOrWorse = 0;
  std::int32_t eaglesOrBetter = 0, onePutts = 0, pars = 0, threePuttsOrMore = 0, totalPutts = 0;
  std::int32_t twoPutts = 0, skinsCarriedOver = 0, experienceConsecutiveDayCount = 0, experiencePointsAwards = 0;
  std::int32_t experiencePointsCompletion = 0, experiencePointsConsecutive = 0, experiencePointsConsumableBonus = 0;
  std::int32_t experiencePointsEogChallenge = 0, experiencePointsHitBall = 0, experiencePointsHoleInOne = 0;
  std::int32_t experiencePointsObjective = 0, experiencePointsPromotionBonus = 0,
               experiencePointsPromotionBonusPercent = 0;
  std::int32_t experiencePointsCCXLPlayerBonus = 0, experiencePointsCCXLPlayerBonusPercent = 0;
  std::int32_t experiencePointsCCPostGameVideo = 0, experiencePointsPostGameVideo = 0,
               experiencePointsPremierMembershipXpBoostPoints = 0;
  std::vector<BestHoleScore> bestScorePerHole;
  std::vector<AwardLevelExperience> experiencePointsAwardsLevels;
  SwingMeterStats swingMeterStats;
  HoleScore::CoinGameTieBreakData coinGameTieBreakData;
  void Fields(XmlFields& f);
};

struct GetStatsInGameResponse : BaseResponse {
  std::vector<PlayerStats> stats;
  std::vector<PlayerEquippedBall> players;
  std::optional<XpReward> xpReward;
  bool shouldCollectCoinGameReward = false, hasActiveSponsor = false;
  void Fields(XmlFields& f);
};

// The statistics of all players in a game.
class GetStatsInGameRequest final : public GameServerRequest<GetStatsInGameResponse> {
 public:
  bool useCoinGameEogFlow = true;

  explicit GetStatsInGameRequest(std::string gameId) : GameServerRequest("GetStatsInGame"), gameId(std::move(gameId)) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const std::string gameId;
};
