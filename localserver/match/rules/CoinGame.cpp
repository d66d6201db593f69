#include <algorithm>
#include <cmath>

#include "match/rules/Rules.h"

namespace localserver {

// Two players play for coins, and one has to win: a tie is decided by one shot from a tee, by the distance to the pin.

// Hundredths of a foot to the pin, plus the penalty for the ball's lie.
static int MissOf(const Match& match, int side) {
  const HoleCard& card = match.CardOf(side);
  return card.shots.empty() ? 0
                            : static_cast<int>(std::lround(card.shots.back().toPin * 100)) + card.shots.back().penalty;
}

// A player who hasn't finished needs at least one more stroke.
static int LeastStrokesOf(const Match& match, int side) {
  return StrokesOf(match, side) + (match.CardOf(side).isComplete ? 0 : 1);
}

// True if one player has finished the last hole and the other would lose even by holing the next stroke.
static bool IsOutOfReach(const Match& match) {
  const auto sides = match.Sides();
  if (!match.endsWhenDecided || sides.size() != 2) return false;
  const auto& round = *match.SeatOf(sides[0]).round;
  if (round.current + 1 < round.cards.size() || round.cards[round.current].isTieBreak) return false;
  const auto isLost = [&](int side, int other) {
    return match.CardOf(other).isComplete && !match.CardOf(side).isComplete &&
           LeastStrokesOf(match, side) > StrokesOf(match, other);
  };
  return isLost(sides[0], sides[1]) || isLost(sides[1], sides[0]);
}

const GameRules kCoinGameRules = {.settleHole = [](const Match&) { return HoleResult{}; },
                                  .total = StrokesOf,
                                  .leaders =
                                      [](const Match& match) {
                                        const auto sides = match.Sides();
                                        const bool isTieBreak = !sides.empty() && match.CardOf(sides[0]).isTieBreak;
                                        return SidesWithFewest(match, isTieBreak ? MissOf : LeastStrokesOf);
                                      },
                                  .isDecided = IsOutOfReach,
                                  .decider = Decider::OneShot};

}  // namespace localserver
