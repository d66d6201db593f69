/*
 * Looks up the caller's round with its current hole, tee and pin, and falls back to the hole's
 * first tee or pin when an id is unknown, so a hole needs at least one of both.
 */
#include "game/Round.h"

#include <algorithm>
#include <sstream>

#include "game/GameServer.h"

const Hole& HoleOf(GameCall& call, const Round& round) {
  return *call.courses.FindHole(round.courseId, round.cards[round.current].number);
}

Round& RoundOf(GameCall& call) {
  const auto& round = call.player->round;
  // A request without a GameId means whatever round the player has.
  if (!round || (!call.Parameter("GameId").empty() && round->gameId != call.Parameter("GameId"))) {
    throw GameError{kNoSavedGame, "no such game"};
  }
  return *round;
}

void PlaceOnTee(GameCall& call, Round& round) {
  const Hole& hole = HoleOf(call, round);
  const auto tee = std::find_if(hole.tees.begin(), hole.tees.end(), [&](const Tee& t) { return t.id == round.teeId; });
  const Vec2 at = (tee == hole.tees.end() ? hole.tees.front() : *tee).position;
  round.lie = {{at.x, at.y, hole.Height(at)}, Surface::Tee};
}

Vec2 PinOf(const Hole& hole, const std::string& id) {
  const auto pin = std::find_if(hole.pins.begin(), hole.pins.end(), [&](const Pin& p) { return p.id == id; });
  return (pin == hole.pins.end() ? hole.pins.front() : *pin).position;
}

std::string ToText(Vec3 vector) {
  std::ostringstream text;
  // The stream's default precision keeps six significant digits: 1234.567 becomes 1234.57.
  text << vector.x << ',' << vector.y << ',' << vector.z;
  return text.str();
}
