#pragma once
#include <cstdint>

#include "net/records/SwingMeterStats.h"

// A player's figures of one game, as the server computes them. Distances are in feet; ratios run from 0 to 1.

struct StrokePlayStats {
  std::int32_t eaglesOrBetter = 0, birdies = 0, pars = 0, bogeys = 0, doubleBogeysOrWorse = 0;
  float averageScorePar3 = 0, averageScorePar4 = 0, averageScorePar5 = 0;
  float averageDrivingDistance = 0, drivingAccuracyRatio = 0, totalDrivingDistance = 0, maxDrivingDistance = 0;
  float averageApproachDistance = 0;
  float sandSavePercentage = 0, greenInRegulation = 0, scramblePercentage = 0;  // ratios
  std::int32_t totalPutts = 0;
  float averagePuttsPerHole = 0, maxMadePuttDistance = 0, totalMadePuttDistance = 0;
  std::int32_t onePutts = 0, twoPutts = 0, threePuttsOrMore = 0;
  std::int32_t experiencePointsCCXLPlayerBonus = 0, currentScore = 0;
  SwingMeterStats swingMeterStats;
};

struct SkillChallengeStats {
  float averageDistanceToPin = 0, totalDistanceToPin = 0, totalPenalty = 0, totalScore = 0;
  float totalGreensInRegulation = 0, bestScore = 0, potentialBestScore = 0, averageScore = 0, tournamentStanding = 0;
  SwingMeterStats swingMeterStats;
};

// The experience earned, by its source.
struct ExperiencePointStats {
  std::int32_t awards = 0, challengeAccepted = 0, completion = 0, consecutive = 0;
  std::int32_t consecutiveDaysPlayed = 0;  // days, not points
  std::int32_t hitBalls = 0, holeInOne = 0, objectives = 0, powerUps = 0, promotionBonus = 0;
  float promotionPercent = 0, clubBonusXP = 0, premierMembershipXP = 0;
};
