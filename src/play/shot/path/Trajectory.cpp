/*
 * Answers questions about a ball's path by finding the key frames around a moment or place and
 * interpolating linearly between them. Read builds the path from text, and the queries then work
 * on its key frames and events. The binary searches need key frames in ascending order, which
 * DecodeArray enforces. Times become frames by multiplying with the frame rate, and GetFrameTime
 * converts back.
 */
#include "play/shot/path/Trajectory.h"

#include <algorithm>
#include <cmath>
#include <glm/geometric.hpp>
#include <limits>

#include "core/logging/DebugUtils.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

namespace {
using KeyFrame = Trajectory::KeyFrame;

// How far a frame lies between two key frames, 0 to 1.
float ShareBetween(const KeyFrame& from, const KeyFrame& to, float frame) {
  // Neighbours may share a frame number, as DecodeArray accepts equal ones, and the division below
  // would then be by zero. Otherwise, frame 15 between 10 and 30 gives 5 / 20 = 0.25.
  if (from.frame == to.frame) return 0;
  return std::clamp((frame - float(from.frame)) / float(to.frame - from.frame), 0.0F, 1.0F);
}
float FrameBetween(const KeyFrame& from, const KeyFrame& to, float share) {
  return float(from.frame) + float(to.frame - from.frame) * share;
}
float GroundLength(const KeyFrame& from, const KeyFrame& to) {
  return MathHelper::GetDistanceXY(from.position, to.position);
}
// Rounding may put a value just past the end of the path, so values within the same ten-thousandth count as equal.
bool IsClearlyAbove(float value, float limit) {
  // With a limit of 3.00001, a value of 3.00004 also floors to 30000 and is let through, while
  // 3.00025 floors to 30002 and counts as above.
  return value > limit && std::floor(value * 10000) != std::floor(limit * 10000);
}
}  // namespace

std::int32_t Trajectory::GetFrame(float time) const {
  // Converting a float beyond the range of int32 is undefined behaviour, so the value is first
  // held within two billion either way.
  constexpr float most = 2e9F;
  return std::int32_t(std::clamp(std::floor(float(framesPerSecond) * time), -most, most));
}

// Finds the first key frame at or after `frame` by binary search. With key frames at 0, 10 and 20,
// frame 10 gives index 1, 11 gives 2, and 25 also gives 2 as the last one. The path mustn't be
// empty, or `size() - 1` would wrap around.
std::size_t Trajectory::FirstKeyFrameFrom(float frame) const {
  const auto found =
      std::ranges::partition_point(keyFrames, [&](const KeyFrame& key) { return float(key.frame) < frame; });
  return std::min(std::size_t(found - keyFrames.begin()), keyFrames.size() - 1);
}

Vector3 Trajectory::GetPositionAtTime(float time) const {
  const float frame = float(framesPerSecond) * time;
  if (IsEmpty()) return Vector3(0);
  if (frame <= float(keyFrames.front().frame)) return keyFrames.front().position;
  if (frame >= float(NumFrames())) return FinalPosition();
  // The checks above leave only frames strictly inside the path, so `next` is at least 1 and `next
  // - 1` is valid.
  const std::size_t next = FirstKeyFrameFrom(frame);
  const KeyFrame &from = keyFrames[next - 1], &to = keyFrames[next];
  return from.position + (to.position - from.position) * ShareBetween(from, to, frame);
}

Vector3 Trajectory::GetVelocityAtFrame(std::int32_t frame) const {
  if (IsEmpty() || frame < keyFrames.front().frame || frame >= NumFrames()) return Vector3(0);
  // Takes the first key frame strictly after `frame`, so a frame right on a key frame belongs to
  // the segment that starts there. The range check guarantees that both neighbours exist, and `to`
  // is later than `from` even among duplicates, so the time isn't zero. Two feet between frames 10
  // and 30 at 100 frames a second give 2 / 0.2 = 10 feet a second.
  const auto to = std::ranges::upper_bound(keyFrames, frame, {}, &KeyFrame::frame), from = to - 1;
  return (to->position - from->position) / GetFrameTime(float(to->frame - from->frame));
}

std::int32_t Trajectory::GetApexFrame(std::int32_t maxFrame) const {
  if (maxFrame == -1) maxFrame = NumFrames();
  const KeyFrame* apex = nullptr;
  for (const KeyFrame& key : keyFrames) {
    // The limit itself is excluded, so by default the last key frame doesn't count, and a path
    // with a single key frame gives -1. Among equal heights the earliest is kept.
    if (key.frame >= maxFrame) break;
    if (!apex || key.position.z > apex->position.z) apex = &key;
  }
  return apex ? apex->frame : -1;
}

float Trajectory::GetApexTime(float maxTime) const {
  // On a path of 5 seconds, 0 becomes 5 and -2 becomes 3.
  if (maxTime <= 0) maxTime += Duration();
  return GetFrameTime(float(GetApexFrame(GetFrame(maxTime))));
}

const Trajectory::FrameEvent* Trajectory::FindFrameEvent(int index, FrameEvent::Type type) const {
  // With three bounces, index -1 becomes 2, the last of them. Index -4 becomes -1, which moves
  // away from 0 as the loop counts down, so the result is null.
  auto before = index >= 0 ? index : std::ranges::count(frameEvents, type, &FrameEvent::type) + index;
  for (const FrameEvent& event : frameEvents) {
    // The type is tested first, so events of other types don't use up the count.
    if (event.type == type && before-- == 0) return &event;
  }
  return nullptr;
}

std::int32_t Trajectory::FindFrameByType(int index, FrameEvent::Type type) const {
  const FrameEvent* event = FindFrameEvent(index, type);
  return event ? event->frame : -1;
}

// Projects the point onto each segment as seen from above and keeps the nearest result. If no
// segment has any horizontal length, the first key frame is the answer.
float Trajectory::ClosestFrameXY(const Vector2& point) const {
  if (IsEmpty()) return -1;
  float closestFrame = float(keyFrames.front().frame), leastSquare = std::numeric_limits<float>::max();
  for (std::size_t i = 1; i < keyFrames.size(); ++i) {
    const Vector2 from(keyFrames[i - 1].position), step = Vector2(keyFrames[i].position) - from;
    // A segment straight up or down has no horizontal direction to project onto, and would cause a
    // division by zero.
    if (glm::dot(step, step) == 0) continue;
    // For a segment from (0,0) to (10,0) and the point (4,3) this is 40 / 100 = 0.4. The gap is
    // then (0,3), its square 9, and between frames 0 and 20 the result is frame 8.
    const float share = std::clamp(glm::dot(step, point - from) / glm::dot(step, step), 0.0F, 1.0F);
    const Vector2 gap = point - (from + step * share);
    // Squares are enough for comparing distances. On a tie the earlier place on the path stays.
    if (glm::dot(gap, gap) >= leastSquare) continue;
    leastSquare = glm::dot(gap, gap);
    closestFrame = FrameBetween(keyFrames[i - 1], keyFrames[i], share);
  }
  return closestFrame;
}

std::int32_t Trajectory::FindClosestFrameXY(float x, float y) const {
  // An empty path keeps its -1 here. Doubles hold each int32 exactly, so the upper limit isn't
  // rounded before the conversion.
  return std::int32_t(std::min<double>(std::floor(ClosestFrameXY({x, y})), NumFrames()));
}

float Trajectory::FindDistanceAtTime(float time) const {
  if (time < 0 || IsClearlyAbove(time, Duration())) return -1;
  const float frame = float(framesPerSecond) * time;
  float distance = 0;
  for (std::size_t i = 1; i < keyFrames.size(); ++i) {
    const KeyFrame &from = keyFrames[i - 1], &to = keyFrames[i];
    // For segments of 10 and 20 feet that end at frames 10 and 30, frame 20 gives 10 + 20 * 0.5 =
    // 20 feet. Before the first key frame the share is clamped to 0, and so is the distance.
    if (frame <= float(to.frame)) return distance + GroundLength(from, to) * ShareBetween(from, to, frame);
    distance += GroundLength(from, to);
  }
  return distance;
}

float Trajectory::FindTimeAtDistance(float distance) const {
  if (distance < 0 || IsClearlyAbove(distance, FindDistanceAtTime(Duration()))) return -1;
  for (std::size_t i = 1; i < keyFrames.size(); ++i) {
    const KeyFrame &from = keyFrames[i - 1], &to = keyFrames[i];
    const float length = GroundLength(from, to);
    // The strict comparison skips segments without horizontal length, which also rules out
    // dividing by zero. A distance right at a joint therefore counts as the start of the next
    // segment that has length.
    if (distance < length) return GetFrameTime(FrameBetween(from, to, distance / length));
    distance -= length;
  }
  // The full length of the path ends up here, as it isn't below the length of the last segment.
  return Duration();
}

// Bisects the time range, so it relies on the predicate holding up to some moment and failing
// after it. With several changes it may find one that isn't the first.
float Trajectory::FindPredicateTime(const std::function<bool(const Vector3&)>& predicate, bool minNotMax,
                                    float beginTime, float endTime, float maxErrorTime) const {
  if (IsEmpty()) return -1;
  const auto holdsAt = [&](const KeyFrame& key) { return predicate(MathHelper::JexToEnginePosition(key.position)); };
  constexpr int mostHalvings = 64;  // by then a float has no digits left
  for (int i = 0; i < mostHalvings && beginTime <= endTime; ++i) {
    const float middle = beginTime + (endTime - beginTime) / 2;
    const std::size_t next = FirstKeyFrameFrom(float(GetFrame(middle)));
    // At index 0 both references name the same key frame, so no change can be found there.
    const KeyFrame &before = keyFrames[next > 0 ? next - 1 : 0], &after = keyFrames[next];
    const bool holdsBefore = holdsAt(before), holdsAfter = holdsAt(after);
    // The change lies between these two neighbours. If they are frames 40 and 50 at 100 frames a
    // second, the result is 0.4 for `minNotMax`, else 0.5. Otherwise the later neighbour decides:
    // if the predicate still holds there, the search goes on in the second half, else in the
    // first.
    if (holdsBefore && !holdsAfter) return GetFrameTime(float((minNotMax ? before : after).frame));
    (holdsAfter ? beginTime : endTime) = middle;
    if ((endTime - beginTime) / 2 <= maxErrorTime) break;
  }
  return -1;
}

// ---- Text format

namespace {
constexpr std::size_t LongestPathText = 8 << 20;
constexpr float FarthestCoordinate = 1e6F;  // feet; squares of it still fit a float

bool ReadCoordinate(const std::string& text, float& value) {
  return ReadText(text, value) && std::abs(value) <= FarthestCoordinate;
}

std::optional<Trajectory::KeyFrame> ReadKeyFrame(const std::string& entry) {
  const std::vector<std::string> fields = Split(entry, ",");
  Trajectory::KeyFrame key;
  const bool isRead = fields.size() >= 4 && ReadCoordinate(fields[0], key.position.x) &&
                      ReadCoordinate(fields[1], key.position.y) && ReadCoordinate(fields[2], key.position.z) &&
                      ReadText(fields[3], key.frame);
  return isRead ? std::optional(key) : std::nullopt;
}

std::optional<Trajectory::FrameEvent::Type> FindFrameEventType(std::string_view name) {
  using Type = Trajectory::FrameEvent::Type;
  constexpr std::pair<std::string_view, Type> types[] = {{"bounce", Type::Bounce},       {"collision", Type::Collision},
                                                         {"cupstart", Type::CupStart},   {"cupstop", Type::CupStop},
                                                         {"rollstart", Type::RollStart}, {"rollstop", Type::RollStop}};
  for (const auto& [text, type] : types) {
    if (text == name) return type;
  }
  return std::nullopt;
}
}  // namespace

std::vector<Trajectory::KeyFrame> Trajectory::KeyFrame::DecodeArray(std::string_view text) {
  if (text.empty() || text.size() > LongestPathText) return {};
  std::vector<KeyFrame> keyFrames;
  for (const std::string& entry : Split(text, "|")) {
    const auto key = ReadKeyFrame(entry);
    // A single bad entry rejects the whole path. The first frame is compared with 0, so negative
    // numbers fail, while repeated ones pass.
    if (!key || key->frame < (keyFrames.empty() ? 0 : keyFrames.back().frame)) return {};
    keyFrames.push_back(*key);
  }
  return keyFrames;
}

std::optional<Trajectory::FrameEvent> Trajectory::ParseFrameEvent(std::string_view entry) {
  const std::vector<std::string> fields = Split(entry, ",");
  FrameEvent event;
  if (fields.size() < 2 || !ReadText(fields[0], event.frame) || fields[1] == "Complete") return std::nullopt;

  const auto type = FindFrameEventType(fields[1]);
  if (!type) {
    DebugUtils::LogWarning("Unknown frame event type: " + fields[1]);
    return std::nullopt;
  }
  event.type = *type;
  if (*type == FrameEvent::Type::Bounce && (fields.size() < 3 || !ReadText(fields[2], event.surfaceId))) return {};
  if (*type == FrameEvent::Type::Collision && (fields.size() < 3 || !ReadText(fields[2], event.responseId))) return {};
  return event;
}

std::vector<Trajectory::FrameEvent> Trajectory::ParseFrameEvents(std::string_view text) {
  std::vector<FrameEvent> events;
  if (text.size() > LongestPathText) return events;
  for (const std::string& entry : Split(text, "|")) {
    // Unlike in a path, an invalid entry is just left out, and the rest keep their order.
    if (auto event = ParseFrameEvent(entry)) events.push_back(std::move(*event));
  }
  return events;
}

Trajectory Trajectory::Read(std::string_view path, std::string_view events, std::int32_t framesPerSecond) {
  Trajectory trajectory;
  if (framesPerSecond > 0) trajectory.framesPerSecond = framesPerSecond;
  trajectory.keyFrames = KeyFrame::DecodeArray(path);
  // Duration() depends on the frame rate, so the rate has to be set before this check. At 100
  // frames a second, a last frame of 60,000 is exactly 600 seconds and still passes.
  if (trajectory.IsEmpty() || trajectory.Duration() > LongestDuration) return {};
  trajectory.frameEvents = ParseFrameEvents(events);
  return trajectory;
}
