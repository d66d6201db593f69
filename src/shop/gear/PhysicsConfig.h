#pragma once
#include <vector>

class XmlFields;

// Straight lines through points of ascending x, and flat beyond both ends.
struct BasicCurve {
  struct Point {
    double x = 0, y = 0;
    void Fields(XmlFields& f);
  };
  std::vector<Point> points;
  void Fields(XmlFields& f);

  double Evaluate(double x) const;  // 0 without points
};

// What is packaged of the game's physics: "Config/physicsConfig".
struct PhysicsConfig {
  static constexpr const char* XmlName = "physicsConfig";

  BasicCurve gearDistanceCurve;  // from the sum of a distance statistic to the factor of a club's distance
  void Fields(XmlFields& f);

  static const PhysicsConfig& Instance();
};
