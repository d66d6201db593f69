/*
 * Moves a putt's line step by step onto the path of a new prediction. SetTarget gives the current
 * line a point for each frame of the target, Step shifts the points, and Points returns the line
 * for drawing. Both lists must stay sorted by frame, since the searches and the merge rely on it.
 */
#include "play/aim/putt/PuttLineMorph.h"

#include <algorithm>

using KeyFrame = Trajectory::KeyFrame;

void PuttLineMorph::SetTarget(const Trajectory& trajectory, const Vector3& ball) {
  startPos = ball;
  targetKeyframes = trajectory.keyFrames;
  const auto drop =
      std::ranges::find(trajectory.frameEvents, Trajectory::FrameEvent::Type::CupStart, &Trajectory::FrameEvent::type);
  if (drop != trajectory.frameEvents.end()) {
    // The line ends where the ball drops into the cup; later key frames are left out.
    std::erase_if(targetKeyframes, [&](const KeyFrame& key) { return key.frame > drop->frame; });
  }

  // Adds the points that the line lacks for the target, without changing its shape.
  KeyFrames added = targetKeyframes, merged;
  // A line with frames 0 and 10 that gets a target with frame 5 gains a point half way between
  // them. An empty line puts the new points at the ball.
  for (KeyFrame& key : added) key.position = PositionAt(keyframes, key.frame);
  // Where both have a frame, the union keeps the line's own point.
  std::ranges::set_union(keyframes, added, std::back_inserter(merged), {}, &KeyFrame::frame, &KeyFrame::frame);
  keyframes = std::move(merged);
  isDone = false;
  isDirty = true;
}

void PuttLineMorph::Clear() {
  targetKeyframes.clear();
  keyframes.clear();
  isDone = false;
  isDirty = true;
}

// A path begins at the ball, and stays at its last point.
Vector3 PuttLineMorph::PositionAt(const KeyFrames& path, std::int32_t frame) const {
  if (path.empty()) return startPos;
  const auto next = std::ranges::lower_bound(path, frame, {}, &KeyFrame::frame);
  if (next == path.end()) return path.back().position;
  if (next->frame == frame) return next->position;
  const KeyFrame before = next == path.begin() ? KeyFrame{0, startPos} : *(next - 1);
  // Also keeps the divisor below positive, because the next frame is then later than the one
  // before.
  if (frame <= before.frame) return before.position;
  return glm::mix(before.position, next->position, float(frame - before.frame) / float(next->frame - before.frame));
}

bool PuttLineMorph::Step() {
  if (!isDone && !keyframes.empty()) {
    if (!MoveTowardsTarget()) {
      isDone = true;
      keyframes = targetKeyframes;  // without the points of earlier targets
    }
    // Set on the finishing step too, since the points have just been replaced; after that Step
    // returns false until the next change.
    isDirty = true;
  }
  return std::exchange(isDirty, false);
}

bool PuttLineMorph::MoveTowardsTarget() {
  constexpr float feetPerStep = 0.8F;
  bool hasMoved = false;
  for (KeyFrame& key : keyframes) {
    const Vector3 goal = PositionAt(targetKeyframes, key.frame);
    if (goal == key.position) continue;
    const float distance = glm::distance(key.position, goal);
    // The last step lands exactly on the goal, so the comparison above can end the movement. A
    // point 2 feet away needs three steps: 0.8, 0.8 and 0.4.
    key.position = distance > feetPerStep ? glm::mix(key.position, goal, feetPerStep / distance) : goal;
    hasMoved = true;
  }
  return hasMoved;
}

std::vector<Vector3> PuttLineMorph::Points() const {
  std::vector<Vector3> points;
  points.reserve(keyframes.size());
  for (const KeyFrame& key : keyframes) points.push_back(key.position);
  return points;
}
