/*
 * Maps the physics settings to XML and evaluates their curve; Instance loads the record on its
 * first call and keeps it for later ones.
 */
#include "shop/gear/PhysicsConfig.h"

#include <cmath>

#include "engine/files/PackagedRecord.h"
#include "engine/object/ProcessWide.h"

void BasicCurve::Point::Fields(XmlFields& f) {
  f.Attribute("x", x);
  f.Attribute("y", y);
}
void BasicCurve::Fields(XmlFields& f) { f.List("points", "point", points); }

double BasicCurve::Evaluate(double x) const {
  if (points.empty()) return 0;
  const auto to = std::ranges::find_if(points, [x](const Point& point) { return x <= point.x; });
  if (to == points.begin()) return to->y;
  if (to == points.end()) return points.back().y;
  const auto from = to - 1;
  // The point at from lies strictly below x, so the divisor is above 0 even if two points share an
  // x. Between (0, 1) and (10, 1.2), x = 5 gives 1.1.
  return std::lerp(from->y, to->y, (x - from->x) / (to->x - from->x));
}

void PhysicsConfig::Fields(XmlFields& f) { f.Element("gearDistanceCurve", gearDistanceCurve); }

const PhysicsConfig& PhysicsConfig::Instance() {
  static ProcessWide<std::optional<PhysicsConfig>> instance;
  if (!*instance) *instance = Resources::GetRecord<PhysicsConfig>("Config/physicsConfig");
  return **instance;
}
