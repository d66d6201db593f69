#pragma once
#include "engine/object/Transform.h"

struct ShotResult;

// The figures of the shot display, which count up while the ball flies.
class ShotFigures {
 public:
  explicit ShotFigures(const ShotResult& shot);

  void Follow(float time, const Vector3& ball, bool hasBounced);  // `ball` is in server coordinates

  int carry = 0, roll = 0, apex = 0;  // yards
  int power = 0, spin = 0;            // per cent

 private:
  Vector3 start, bounceStartPos;
  float apexTime, bounceTime;
  bool apexReached = false;
};
