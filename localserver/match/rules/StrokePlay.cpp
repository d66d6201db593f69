/*
 * Ranks the sides by their strokes over the whole round. Holes have no winners here, no lead ends
 * the game early, and the decider keeps its default, so level leaders stay level.
 */
#include <algorithm>

#include "match/rules/Rules.h"

namespace localserver {

// The fewest strokes win. Equal totals are a tie.

int StrokesOf(const Match& match, int side) { return match.SeatOf(side).round->TotalStrokes(); }

std::vector<int> SidesWithFewest(const Match& match, int (*figure)(const Match& match, int side)) {
  auto sides = match.Sides();
  const auto figureOf = [&](int side) { return figure(match, side); };
  // std::ranges::min needs at least one element, so without sides the figure is 0 and the empty
  // list is returned.
  const int fewest = sides.empty() ? 0 : figureOf(std::ranges::min(sides, {}, figureOf));
  std::erase_if(sides, [&](int side) { return figureOf(side) != fewest; });
  return sides;
}

const GameRules kStrokePlayRules = {.settleHole = [](const Match&) { return HoleResult{}; },
                                    .total = StrokesOf,
                                    .leaders = [](const Match& match) { return SidesWithFewest(match, StrokesOf); },
                                    .isDecided = [](const Match&) { return false; }};

}  // namespace localserver
