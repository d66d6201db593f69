#pragma once
#include <vector>

#include "play/shot/path/Trajectory.h"

// A putt's line that glides from one path to the next, so that it doesn't jump when the power changes. Places are the
// server's.
class PuttLineMorph {
 public:
  void SetTarget(const Trajectory& trajectory, const Vector3& ball);  // the first line grows out of the ball
  void Clear();
  bool Step();  // once a frame; answers whether the line has changed since the last one

  std::vector<Vector3> Points() const;

 private:
  using KeyFrames = std::vector<Trajectory::KeyFrame>;
  Vector3 PositionAt(const KeyFrames& path, std::int32_t frame) const;
  bool MoveTowardsTarget();

  KeyFrames targetKeyframes, keyframes;
  Vector3 startPos{0, 0, 0};
  bool isDirty = false, isDone = false;
};
