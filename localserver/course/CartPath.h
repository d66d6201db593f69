#pragma once
#include <functional>

#include "course/Plan.h"

// The way of the carts beside a hole. It leads round the water, and where there is no way round, it ends before it.
class CartPath {
 public:
  // `water` answers the feet from a point to the nearest bank, negative inside.
  CartPath(const Plan& plan, const std::function<double(Vec2)>& water);

  double Edge(const LinePoint& place) const;  // feet to the path, negative on it

 private:
  static constexpr double kBegin = -100;  // feet before the last tee

  double UsualAside(double along) const;

  const Plan& plan;
  double begin = 0, end = 0;    // along the hole's line
  std::vector<double> detours;  // to the right of its usual way, at even steps; none: there is no path
};
