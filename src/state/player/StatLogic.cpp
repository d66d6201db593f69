/*
 * Copies the statistics of a reply into a game. `UpdateStats` picks the active game and
 * `UpdateGameSessionStats` unwraps the reply's list, which `UpdateEndGameSessionStats` also
 * accepts directly. An entry with a user id goes to that player's session, and one without goes to
 * the game. Figures are overwritten and never added up, so applying the same reply twice gives the
 * same result.
 */
#include "state/player/StatLogic.h"

#include "net/api/game/GetStatsInGameRequest.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/RoundStats.h"

namespace StatLogic {

// The two sides name some figures differently. The approach distance comes from
// `avgDistanceToPin`, which is easily confused with `avgDstToPin`, the source for skill
// challenges.
static void UpdateStrokePlayStats(StrokePlayStats& to, const PlayerStats& from) {
  to.eaglesOrBetter = from.eaglesOrBetter;
  to.birdies = from.birdies;
  to.pars = from.pars;
  to.bogeys = from.bogeys;
  to.doubleBogeysOrWorse = from.dblBogeysOrWorse;
  to.averageScorePar3 = from.par3sAVG;
  to.averageScorePar4 = from.par4sAVG;
  to.averageScorePar5 = from.par5sAVG;
  to.averageDrivingDistance = from.drivingAVG;
  to.drivingAccuracyRatio = from.drivingAccuracy;
  to.totalDrivingDistance = from.totalDriving;
  to.maxDrivingDistance = from.longestDrive;
  to.averageApproachDistance = from.avgDistanceToPin;
  to.sandSavePercentage = from.sandSaves;
  to.greenInRegulation = from.greenInRegulation;
  to.scramblePercentage = from.scrambling;
  to.totalPutts = from.totalPutts;
  to.averagePuttsPerHole = from.puttsPerHoleAVG;
  to.maxMadePuttDistance = from.longestPuttMade;
  to.totalMadePuttDistance = from.totalDistanceOfMadePutts;
  to.onePutts = from.onePutts;
  to.twoPutts = from.twoPutts;
  to.threePuttsOrMore = from.threePuttsOrMore;
  to.experiencePointsCCXLPlayerBonus = from.experiencePointsCCXLPlayerBonus;
  to.currentScore = from.currentScore;
  to.swingMeterStats = from.swingMeterStats;
}

// The skill challenge has its own source members, such as `totalGir` and `avgScore`. Only
// `swingMeterStats` is shared with the stroke play record.
static void UpdateSkillChallengeStats(SkillChallengeStats& to, const PlayerStats& from) {
  to.averageDistanceToPin = from.avgDstToPin;
  to.totalDistanceToPin = from.totalDistToPin;
  to.totalPenalty = from.totalPenalty;
  to.totalScore = from.totalScore;
  to.totalGreensInRegulation = from.totalGir;
  to.bestScore = from.bestScore;
  to.potentialBestScore = from.potBestScore;
  to.averageScore = from.avgScore;
  to.tournamentStanding = float(from.standing);
  to.swingMeterStats = from.swingMeterStats;
}

// The bonus in `experiencePointsCCXLPlayerBonus` also goes into the stroke play record, so a
// change to it affects both.
static void UpdateExperiencePointStats(ExperiencePointStats& to, const PlayerStats& from) {
  to.awards = from.experiencePointsAwards;
  to.challengeAccepted = from.experiencePointsEogChallenge;
  to.completion = from.experiencePointsCompletion;
  to.consecutive = from.experiencePointsConsecutive;
  to.consecutiveDaysPlayed = from.experienceConsecutiveDayCount;
  to.hitBalls = from.experiencePointsHitBall;
  to.holeInOne = from.experiencePointsHoleInOne;
  to.objectives = from.experiencePointsObjective;
  to.powerUps = from.experiencePointsConsumableBonus;
  to.promotionBonus = from.experiencePointsPromotionBonus;
  to.promotionPercent = float(from.experiencePointsPromotionBonusPercent);
  to.clubBonusXP = float(from.experiencePointsCCXLPlayerBonus);
  to.premierMembershipXP = float(from.experiencePointsPremierMembershipXpBoostPoints);
}

// Fills all three records whatever the mode of the game. In match play the session's total stays
// as it was, while `strokePlayStats.currentScore` still takes the figure from the entry.
static void UpdatePlayerGameSessionStats(PlayerGameSession& session, const PlayerStats& stats) {
  // In match play, `totalScore` counts holes won, which the statistics don't contain.
  if (!GameLogic::IsMatchPlay()) session.totalScore = stats.currentScore;
  UpdateStrokePlayStats(session.strokePlayStats, stats);
  UpdateSkillChallengeStats(session.skillChallengeStats, stats);
  UpdateExperiencePointStats(session.experiencePointStats, stats);
}

// An entry without a user describes the game itself.
static void HandleExtraStat(const PlayerStats& stats) {
  // Other modes leave the carried skins untouched.
  if (GameLogic::IsSkins()) GameLogic::Game().skinsCarriedOver = stats.skinsCarriedOver;
}

void UpdateEndGameSessionStats(GameSession& game, const std::vector<PlayerStats>& stats) {
  for (const PlayerStats& entry : stats) {
    // The empty id must be tested before the lookup, as such an entry matches no player. An entry
    // for a user who has no session in this game is skipped.
    if (entry.ravorerUserId.empty()) {
      HandleExtraStat(entry);
    } else if (const auto session = game.FindPlayerGameSessionByPlayerId(entry.ravorerUserId)) {
      UpdatePlayerGameSessionStats(*session, entry);
    }
  }
}

void UpdateGameSessionStats(GameSession& game, const GetStatsInGameResponse& reply) {
  UpdateEndGameSessionStats(game, reply.stats);
}

void UpdateStats(const GetStatsInGameResponse& reply) { UpdateGameSessionStats(GameLogic::Game(), reply); }

}  // namespace StatLogic
