#include "net/api/game/GetStatsInGameRequest.h"

#include "net/transport/game/RequestParameters.h"

void GetStatsInGameRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("GameId", gameId);
  parameters.Add("UseCoinGameEogFlow", useCoinGameEogFlow);
}

void BestHoleScore::Fields(XmlFields& f) { f.Attribute("attValue", score); }

void AwardLevelExperience::Fields(XmlFields& f) {
  f.Attribute("AwardId", awardId);
  f.Attribute("AwardLevel", awardLevel);
  f.Attribute("Xp", xp);
}

void SwingMeterStats::Fields(XmlFields& f) {
  f.Attribute("AccurateLeft", accurateLeft);
  f.Attribute("Center", center);
  f.Attribute("TotalShots", totalShots);
  f.Attribute("MissLeft", missLeft);
  f.Attribute("SweetRight", sweetRight);
  f.Attribute("SweetLeft", sweetLeft);
  f.Attribute("AccurateRight", accurateRight);
  f.Attribute("MissRight", missRight);
}

void PlayerStats::Fields(XmlFields& f) {
  f.Attribute("RavorerUserId", ravorerUserId);
  f.Attribute("TierName", tierName);
  f.Attribute("TierCode", tierCode);
  f.Attribute("AvgDstToPin", avgDstToPin);
  f.Attribute("TotalDistToPin", totalDistToPin);
  f.Attribute("TotalPenalty", totalPenalty);
  f.Attribute("TotalScore", totalScore);
  f.Attribute("TotalGir", totalGir);
  f.Attribute("BestScore", bestScore);
  f.Attribute("PotBestScore", potBestScore);
  f.Attribute("AvgScore", avgScore);
  f.Attribute("AVGDistanceToPin", avgDistanceToPin);
  f.Attribute("DrivingAVG", drivingAVG);
  f.Attribute("DrivingAccuracy", drivingAccuracy);
  f.Attribute("GreenInRegulation", greenInRegulation);
  f.Attribute("LongestDrive", longestDrive);
  f.Attribute("LongestPuttMade", longestPuttMade);
  f.Attribute("Par3sAVG", par3sAVG);
  f.Attribute("Par4sAVG", par4sAVG);
  f.Attribute("Par5sAVG", par5sAVG);
  f.Attribute("PuttsPerHoleAVG", puttsPerHoleAVG);
  f.Attribute("SandSaves", sandSaves);
  f.Attribute("Scrambling", scrambling);
  f.Attribute("TotalDistanceOfMadePutts", totalDistanceOfMadePutts);
  f.Attribute("TotalDriving", totalDriving);
  f.Attribute("Standing", standing);
  f.Attribute("Birdies", birdies);
  f.Attribute("Bogeys", bogeys);
  f.Attribute("CurrentScore", currentScore);
  f.Attribute("DblBogeysOrWorse", dblBogeysOrWorse);
  f.Attribute("EaglesOrBetter", eaglesOrBetter);
  f.Attribute("OnePutts", onePutts);
  f.Attribute("Pars", pars);
  f.Attribute("ThreePuttsOrMore", threePuttsOrMore);
  f.Attribute("TotalPutts", totalPutts);
  f.Attribute("TwoPutts", twoPutts);
  f.Attribute("SkinsCarriedOver", skinsCarriedOver);
  f.Attribute("ExperienceConsecutiveDayCount", experienceConsecutiveDayCount);
  f.Attribute("ExperiencePointsAwards", experiencePointsAwards);
  f.Attribute("ExperiencePointsCompletion", experiencePointsCompletion);
  f.Attribute("ExperiencePointsConsecutive", experiencePointsConsecutive);
  f.Attribute("ExperiencePointsConsumableBonus", experiencePointsConsumableBonus);
  f.Attribute("ExperiencePointsEogChallenge", experiencePointsEogChallenge);
  f.Attribute("ExperiencePointsHitBall", experiencePointsHitBall);
  f.Attribute("ExperiencePointsHoleInOne", experiencePointsHoleInOne);
  f.Attribute("ExperiencePointsObjective", experiencePointsObjective);
  f.Attribute("ExperiencePointsPromotionBonus", experiencePointsPromotionBonus);
  f.Attribute("ExperiencePointsPromotionBonusPercent", experiencePointsPromotionBonusPercent);
  f.Attribute("ExperiencePointsCCXLPlayerBonus", experiencePointsCCXLPlayerBonus);
  f.Attribute("ExperiencePointsCCXLPlayerBonusPercent", experiencePointsCCXLPlayerBonusPercent);
  f.Attribute("ExperiencePointsCCPostGameVideo", experiencePointsCCPostGameVideo);
  f.Attribute("ExperiencePointsPostGameVideo", experiencePointsPostGameVideo);
  f.Attribute("ExperiencePointsPremierMembershipXpBoostPoints", experiencePointsPremierMembershipXpBoostPoints);
  f.List("BestScorePerHole", "e", bestScorePerHole);
  f.List("ExperiencePointsAwardsLevels", "e", experiencePointsAwardsLevels);
  f.Element("SwingMeterStats", swingMeterStats);
  f.Element("CoinGameTieBreakData", coinGameTieBreakData);
}

void PlayerEquippedBall::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("BallId", ballId);
}

void GetStatsInGameResponse::Fields(XmlFields& f) {
  BaseResponse::Fields(f);
  f.List("Stats", "e", stats);
  f.List("Balls", "e", players);
  f.Element("XpReward", xpReward);
  f.Attribute("ShouldCollectCoinGameReward", shouldCollectCoinGameReward);
  f.Attribute("HasActiveSponsor", hasActiveSponsor);
}
