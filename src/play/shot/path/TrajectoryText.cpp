/*
 * Turns the path and event texts of a shot into a Trajectory. Read is the way in: it sets the
 * frame rate, decodes the key frames and then the events. The path is all or nothing, since the
 * searches depend on an ordered list, whereas events are accepted one by one.
 */
#include <cmath>

#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "play/shot/path/Trajectory.h"

namespace {
constexpr std::size_t LongestPathText = 8 << 20;
constexpr float FarthestCoordinate = 1e6F;  // feet; squares of it still fit a float

bool ReadCoordinate(const std::string& text, float& value) {
  // The comparison is false for NaN and for infinity, so neither can get into a position.
  return ReadText(text, value) && std::abs(value) <= FarthestCoordinate;
}

std::optional<Trajectory::KeyFrame> ReadKeyFrame(const std::string& entry) {
  const std::vector<std::string> fields = Split(entry, ",");
  Trajectory::KeyFrame key;
  // The size is tested first, which makes the four accesses valid. Further fields are ignored.
  const bool isRead = fields.size() >= 4 && ReadCoordinate(fields[0], key.position.x) &&
                      ReadCoordinate(fields[1], key.position.y) && ReadCoordinate(fields[2], key.position.z) &&
                      ReadText(fields[3], key.frame);
  return isRead ? std::optional(key) : std::nullopt;
}

// Compares exactly, so "Bounce" with a capital isn't recognised.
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
    // For frames 0, 10, 10, 20 the list is accepted, but 0, 10, 5 gives an empty one.
    if (!key || key->frame < (keyFrames.empty() ? 0 : keyFrames.back().frame)) return {};
    keyFrames.push_back(*key);
  }
  return keyFrames;
}

std::optional<Trajectory::FrameEvent> Trajectory::ParseFrameEvent(std::string_view entry) {
  const std::vector<std::string> fields = Split(entry, ",");
  FrameEvent event;
  // A "Complete" entry is dropped here without the warning that unknown names get below.
  if (fields.size() < 2 || !ReadText(fields[0], event.frame) || fields[1] == "Complete") return std::nullopt;

  const auto type = FindFrameEventType(fields[1]);
  if (!type) {
    DebugUtils::LogWarning("Unknown frame event type: " + fields[1]);
    return std::nullopt;
  }
  event.type = *type;
  // A bounce needs its surface and a collision its number, so "12,bounce" is dropped, while
  // "40,rollstart" is complete with two fields.
  if (*type == FrameEvent::Type::Bounce && (fields.size() < 3 || !ReadText(fields[2], event.surfaceId))) return {};
  if (*type == FrameEvent::Type::Collision && (fields.size() < 3 || !ReadText(fields[2], event.responseId))) return {};
  return event;
}

std::vector<Trajectory::FrameEvent> Trajectory::ParseFrameEvents(std::string_view text) {
  std::vector<FrameEvent> events;
  if (text.size() > LongestPathText) return events;
  for (const std::string& entry : Split(text, "|")) {
    if (auto event = ParseFrameEvent(entry)) events.push_back(std::move(*event));
  }
  return events;
}

Trajectory Trajectory::Read(std::string_view path, std::string_view events, std::int32_t framesPerSecond) {
  Trajectory trajectory;
  // A rate of 0 or less would break the conversion from frames to seconds, so the default stays in
  // place.
  if (framesPerSecond > 0) trajectory.framesPerSecond = framesPerSecond;
  trajectory.keyFrames = KeyFrame::DecodeArray(path);
  // Returns a fresh object, so a rejected path leaves neither key frames nor a custom rate behind.
  if (trajectory.IsEmpty() || trajectory.Duration() > LongestDuration) return {};
  trajectory.frameEvents = ParseFrameEvents(events);
  return trajectory;
}
