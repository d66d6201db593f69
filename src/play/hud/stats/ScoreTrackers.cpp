/*
 * Adds up hole results for the two kinds of scorecard. Stroke play keeps two halves, chosen by
 * round type and number of holes scored so far, while the skill challenge keeps plain running
 * sums.
 */
#include "play/hud/stats/ScoreTrackers.h"

#include "state/game/session/PlayerHoleSession.h"

// A field added to Sums must be added here too, or totals will leave it out.
StrokePlayScoreTracker::Sums& StrokePlayScoreTracker::Sums::operator+=(const Sums& other) {
  distance += other.distance;
  fairways += other.fairways;
  greens += other.greens;
  score += other.score;
  par += other.par;
  putts += other.putts;
  awarded += other.awarded;
  return *this;
}

void StrokePlayScoreTracker::ScorePlayerHoleSession(const PlayerHoleSession& hole, int par, int distance) {
  // In a full round the ninth hole finds 8 holes scored and goes to the front, the tenth finds 9
  // and goes to the back.
  const bool isBack =
      type == StrokePlayType::Back9 || (type == StrokePlayType::Full18 && holesScored >= kHalfCourseCount);
  (isBack ? back : front) += Sums{.distance = distance,
                                  .fairways = hole.hitFairway ? 1 : 0,
                                  .greens = hole.greenInRegulation ? 1 : 0,
                                  .score = hole.score,
                                  .par = par,
                                  .putts = hole.puttCount,
                                  .awarded = hole.awardedScore};
  ++holesScored;
}

void SkillChallengeScoreTracker::ScorePlayerHoleSession(const PlayerHoleSession& hole) {
  score += float(hole.distanceToPin);
  penalty += float(hole.penalty);
  distance += float(hole.distanceToPin + hole.penalty);
}
