#pragma once
#include <vector>

class XmlFields;

// Linear interpolation between points in ascending order of x, constant beyond both ends.
struct BasicCurve {
  struct Point {
    double x = 0, y = 0;
    void Fields(XmlFields& f);
  };
  std::vector<Point> points;
  void Fields(XmlFields& f);

  double Evaluate(double x) const;  // 0 without points
};

// Physics settings packaged with the game, from "Config/physicsConfig".
struct PhysicsConfig {
  static constexpr const char* XmlName = "physicsConfig";

  BasicCurve gearDistanceCurve;  // maps the sum of a distance bonus to a factor of a club's distance
  void Fields(XmlFields& f);

  static const PhysicsConfig& Instance();
};
