/*
 * Settles each hole by strokes and gives its result a number of skins that grows over tied holes.
 * The carry has no field of its own: it is read from the last entry in match.holes, so a hole has
 * to be settled before its own result is added there.
 */
#include "match/rules/Rules.h"

namespace localserver {

// The sole lowest score wins the hole's skin and those carried over from the holes before.

int SkinsWonBy(const Match& match, int side) {
  int sum = 0;
  for (const HoleResult& hole : match.holes) sum += hole.side == side ? hole.skins : 0;
  return sum;
}

int SkinsCarriedOver(const Match& match) {
  return match.holes.empty() || match.holes.back().side >= 0 ? 0 : match.holes.back().skins;
}

int SkinsLeft(const Match& match) {
  int left = static_cast<int>(match.seats.front().round->cards.size());
  // Skins won by a side that is out are not subtracted, so they still count as left.
  for (const Seat& seat : match.seats) left -= seat.isOut ? 0 : SkinsWonBy(match, seat.side);
  return left;
}

const GameRules kSkinsRules = {.settleHole =
                                   [](const Match& match) {
                                     HoleResult result = SettleByStrokes(match);
                                     // After two tied holes worth 1 and 2 skins, the third is
                                     // worth 3.
                                     result.skins = 1 + SkinsCarriedOver(match);
                                     return result;
                                   },
                               .total = StrokesOf,
                               .leaders = [](const Match& match) { return SidesWithMost(match, SkinsWonBy); },
                               .isDecided = [](const Match&) { return false; }};

}  // namespace localserver
