#pragma once
#include <vector>

#include "play/shot/path/Trajectory.h"

// A putt's line that moves smoothly from one path to the next when the power changes. Positions are in the server's
// coordinates.
class PuttLineMorph {
 public:
  void SetTarget(const Trajectory& trajectory, const Vector3& ball);  // the first line grows out of the ball
  void Clear();
  bool Step();  // call once a frame; returns whether the line has changed

  std::vector<Vector3> Points() const;

 private:
  using KeyFrames = std::vector<Trajectory::KeyFrame>;
  Vector3 PositionAt(const KeyFrames& path, std::int32_t frame) const;
  bool MoveTowardsTarget();

  KeyFrames targetKeyframes, keyframes;
  Vector3 startPos{0, 0, 0};
  bool isDirty = false, isDone = false;
};
