#pragma once
#include <functional>

#include "course/Plan.h"

namespace localserver {

// The cart path beside a hole. It leads around water, or ends in front of the water if there is no way around.
class CartPath {
 public:
  // `water` returns the feet from a point to the nearest bank, negative inside.
  CartPath(const Plan& plan, const std::function<double(Vec2)>& water);

  double Edge(const LinePoint& place) const;  // feet to the path, negative on it

 private:
  static constexpr double kBegin = -100;  // feet before the last tee

  double UsualAside(double along) const;

  const Plan& plan;
  double begin = 0, end = 0;    // along the hole's line
  std::vector<double> detours;  // offsets to the right of the usual way, at even steps; empty: no path
};

}  // namespace localserver
