/*
 * Settles holes by comparing the sides' cards, and works out scores and leaders from the results
 * in match.holes whenever they are asked for, without a running total. SettleByStrokes gives the
 * result of a hole that is over; once it is in match.holes, HolesWonBy counts it and IsFarAhead
 * weighs the lead against the holes left. IsHoleWon instead judges a hole that one side is still
 * playing.
 */
#include <algorithm>

#include "match/rules/Rules.h"

namespace localserver {

// Each hole is won by the lower score, and the game by the side that has won more holes.

int HolesWonBy(const Match& match, int side) {
  return static_cast<int>(std::ranges::count(match.holes, side, &HoleResult::side));
}

std::vector<int> SidesWithMost(const Match& match, int (*figure)(const Match& match, int side)) {
  auto sides = match.Sides();
  const auto figureOf = [&](int side) { return figure(match, side); };
  const int most = sides.empty() ? 0 : figureOf(std::ranges::max(sides, {}, figureOf));
  std::erase_if(sides, [&](int side) { return figureOf(side) != most; });
  return sides;
}

// A side that hasn't finished the hole would need at least one more stroke.
static int LeastStrokesOf(const HoleCard& card) { return card.strokes + (card.isComplete ? 0 : 1); }

bool IsHoleWon(const Match& match) {
  const auto sides = match.Sides();
  if (sides.size() != 2) return false;
  const HoleCard &one = match.CardOf(sides[0]), &other = match.CardOf(sides[1]);
  if (one.isComplete == other.isComplete) return false;
  const HoleCard &finished = one.isComplete ? one : other, &open = one.isComplete ? other : one;
  // With 4 strokes on the finished card, an open card at 4 needs at least 5 and has lost, while
  // one at 3 can still tie.
  return !finished.isGivenUp && LeastStrokesOf(open) > finished.strokes;
}

HoleResult SettleByStrokes(const Match& match) {
  auto sides = match.Sides();
  std::erase_if(sides, [&](int side) { return match.CardOf(side).isGivenUp; });
  const auto strokesOf = [&](int side) { return LeastStrokesOf(match.CardOf(side)); };
  if (sides.empty()) return {};
  const int best = std::ranges::min(sides, {}, strokesOf);
  // A shared lowest score gives -1: 4, 4 and 5 strokes have no winner, but 4, 5 and 5 do.
  return {.side = std::ranges::count(sides, strokesOf(best), strokesOf) == 1 ? best : -1};
}

bool IsFarAhead(const Match& match) {
  const auto sides = match.Sides();
  if (sides.size() != 2) return false;
  const int left = static_cast<int>(match.SeatOf(sides[0]).round->cards.size() - match.holes.size());
  // With 18 cards and 16 results, 2 holes are left: a lead of 3 decides the game, a lead of 2 can
  // still be levelled.
  return std::abs(HolesWonBy(match, sides[0]) - HolesWonBy(match, sides[1])) > left;
}

const GameRules kMatchPlayRules = {.settleHole = SettleByStrokes,
                                   .total = HolesWonBy,
                                   .leaders = [](const Match& match) { return SidesWithMost(match, HolesWonBy); },
                                   .isDecided = IsFarAhead};

}  // namespace localserver
