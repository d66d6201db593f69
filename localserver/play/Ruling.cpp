#include "play/Ruling.h"

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr double kStance = 4;  // feet that a player needs beside the water

bool CanBePlayed(const Hole& hole, Vec2 point) {
  const Surface surface = hole.SurfaceAt(point);
  const bool isBarred = surface == Surface::Path || surface == Surface::Rock || surface == Surface::OutOfBounds;
  return hole.IsInside(point) && !isBarred && hole.DistanceOutside(Surface::Water, point) > kStance;
}

// The last point of the ball's path over ground that can be played from.
std::optional<Vec2> FindBank(const Hole& hole, const Flight& flight) {
  for (auto moment = flight.path.rbegin(); moment != flight.path.rend(); ++moment) {
    if (CanBePlayed(hole, OnMap(moment->position))) return OnMap(moment->position);
  }
  return std::nullopt;
}

// A ball is dropped on the grass, not pressed into it. From deep in the gorse the same stroke could end in the same
// water for ever.
Lie Dropped(Lie lie) {
  constexpr int kDeepest = 5;
  lie.depth = std::min(lie.depth, kDeepest);
  return lie;
}

// The nearest place that can be played from and is no nearer the pin.
std::optional<Vec2> FindRelief(const Hole& hole, Vec2 ball, Vec2 pin) {
  for (double feet = 2; feet < 120; feet += 2) {
    for (double turn = 0; turn < 2 * M_PI; turn += M_PI / 8) {
      const Vec2 place = ball + DirectionOf(turn) * feet;
      if (Length(place - pin) >= Length(ball - pin) && CanBePlayed(hole, place)) return place;
    }
  }
  return std::nullopt;
}

int UsualDepth(Surface surface) {
  switch (surface) {
    case Surface::Rough: return 8;
    case Surface::Sand:
    case Surface::Dune: return 15;
    case Surface::DeepRough: return 20;
    case Surface::Fescue: return 25;
    case Surface::Weeds: return 35;
    default: return 0;
  }
}

}  // namespace

Lie LieAt(const Hole& hole, Vec2 point) {
  const Surface surface = hole.SurfaceAt(point);
  const double luck = 0.7 + 0.6 * Hash(static_cast<int>(point.x * 7), static_cast<int>(point.y * 7), 5);
  return {OnGround(hole, point), surface, static_cast<int>(std::lround(UsualDepth(surface) * luck))};
}

Ruling RuleOn(const Hole& hole, const Flight& flight, const Lie& played, Vec2 pin) {
  const Vec2 end = OnMap(flight.End());
  if (flight.isOffTheMap || flight.surface == Surface::OutOfBounds) {
    return {.action = "Rehit", .next = played, .isMoved = true, .isLost = flight.isOffTheMap, .penalty = 1};
  }
  if (flight.surface == Surface::Water) {
    const auto bank = FindBank(hole, flight);
    const Lie next = Dropped(bank ? LieAt(hole, *bank) : played);
    return {.action = "Drop", .next = next, .isMoved = true, .isLost = true, .penalty = 1};
  }
  if (flight.surface == Surface::Path || flight.surface == Surface::Rock) {
    if (const auto relief = FindRelief(hole, end, pin)) return {.next = LieAt(hole, *relief), .isMoved = true};
  }
  return {.next = LieAt(hole, end)};
}

}  // namespace localserver
