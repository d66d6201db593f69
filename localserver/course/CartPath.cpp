#include "course/CartPath.h"

#include <algorithm>
#include <array>

#include "course/Noise.h"

namespace localserver {

namespace {

constexpr double kNoPath = 300;
constexpr double kStep = 20;    // feet along the line, from place to place
constexpr double kShift = 8;    // and to the side, from lane to lane
constexpr int kLanes = 51;      // the middle one is the usual way
constexpr int kMostShifts = 2;  // from one place to the next
constexpr int kRounding = 2;    // neighbours on each side that are averaged
constexpr double kBank = 14;    // dry ground between the path's middle and the water
constexpr double kPlayed = 85;  // feet beside the line that a detour must not enter

double DetourOf(int lane) { return (lane - kLanes / 2) * kShift; }

// For each lane at a place: the lowest cost of reaching it, and the lane at the previous place.
struct Place {
  std::array<double, kLanes> cost;
  std::array<int, kLanes> before;
};

constexpr double kWet = 1e6, kBending = 8;

Place Follow(const Place& last, const std::array<bool, kLanes>& isWet) {
  Place next{};
  for (int lane = 0; lane < kLanes; ++lane) {
    next.cost[lane] = 1e12;
    for (int from = std::max(lane - kMostShifts, 0); from <= std::min(lane + kMostShifts, kLanes - 1); ++from) {
      const double cost = last.cost[from] + kBending * (lane - from) * (lane - from);
      if (cost < next.cost[lane]) next.cost[lane] = cost, next.before[lane] = from;
    }
    next.cost[lane] += std::abs(lane - kLanes / 2) + (isWet[lane] ? kWet : 0);
  }
  return next;
}

}  // namespace

CartPath::CartPath(const Plan& plan, const std::function<double(Vec2)>& water) : plan(plan) {
  if (plan.pathAside == 0) return;
  const int count = static_cast<int>((plan.length + 250) / kStep) + 1;
  std::vector<std::array<bool, kLanes>> isWet(count);
  for (int i = 0; i < count; ++i) {
    const double along = kBegin + i * kStep, usual = UsualAside(along);
    for (int lane = 0; lane < kLanes; ++lane) {
      const double aside = usual + DetourOf(lane);
      const bool isPlayed = aside * usual < 0 || std::abs(aside) < std::min(std::abs(usual), kPlayed);
      isWet[i][lane] = isPlayed || water(PointAlong(plan.line, along, aside)) < kBank;
    }
  }

  std::vector<Place> places{{}};
  for (int i = 0; i < count; ++i) {
    std::array<bool, kLanes> around{};
    for (int near = std::max(i - kRounding, 0); near <= std::min(i + kRounding, count - 1); ++near) {
      for (int lane = 0; lane < kLanes; ++lane) around[lane] |= isWet[near][lane];
    }
    places.push_back(Follow(places.back(), around));
  }
  std::vector<int> lanes(count);
  int lane = static_cast<int>(std::ranges::min_element(places.back().cost) - places.back().cost.begin());
  for (int i = count - 1; i >= 0; --i) lanes[i] = lane, lane = places[i + 1].before[lane];

  // If no way is dry all along, the longest dry part is kept.
  int first = 0;
  for (int i = 0; i <= count; ++i) {
    if (i < count && !isWet[i][lanes[i]]) continue;
    if (i - first > (end - begin) / kStep) begin = kBegin + first * kStep, end = kBegin + (i - 1) * kStep;
    first = i + 1;
  }
  for (int i = 0; i < count; ++i) {
    double sum = 0;
    for (int near = -kRounding; near <= kRounding; ++near) sum += DetourOf(lanes[std::clamp(i + near, 0, count - 1)]);
    detours.push_back(sum / (2 * kRounding + 1));
  }
}

double CartPath::UsualAside(double along) const {
  return plan.pathAside * Mix(0.4, 1, SmoothStep(0, 380, along)) + 34 * Noise({along / 130, 0}, plan.seed + 6);
}

double CartPath::Edge(const LinePoint& place) const {
  constexpr double kHalfWidth = 4;
  if (detours.empty()) return kNoPath;
  const double at = std::clamp((place.along - kBegin) / kStep, 0.0, detours.size() - 1.001);
  const int step = static_cast<int>(at);
  const double aside = UsualAside(place.along) + Mix(detours[step], detours[step + 1], at - step);
  return std::max({std::abs(place.aside - aside) - kHalfWidth, begin - place.along, place.along - end});
}

}  // namespace localserver
