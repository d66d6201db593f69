#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Transform.h"

// The path of a ball, as calculated by the server. Positions are in server coordinates (feet, z up), times in seconds
// since the hit. All functions also accept times outside the path, and an empty path.
struct Trajectory {
  struct KeyFrame {
    std::int32_t frame = 0;
    Vector3 position{0};

    // "x,y,z,frame|x,y,z,frame". Returns an empty list if an entry is invalid or the frames aren't in order.
    static std::vector<KeyFrame> DecodeArray(std::string_view text);
  };
  struct FrameEvent {
    enum class Type { Bounce, Collision, CupStart, CupStop, RollStart, RollStop };
    std::int32_t frame = 0;
    Type type = Type::Bounce;
    std::string surfaceId;        // of a bounce
    std::int32_t responseId = 0;  // of a collision
  };

  static constexpr std::int32_t DefaultFramesPerSecond = 100;
  static constexpr float LongestDuration = 600;  // seconds; longer paths are rejected as invalid

  std::int32_t framesPerSecond = DefaultFramesPerSecond;
  std::vector<KeyFrame> keyFrames;
  std::vector<FrameEvent> frameEvents;

  // Parses the texts of a reply. Returns an empty trajectory if the path is invalid; a rate below 1 means the default.
  static Trajectory Read(std::string_view path, std::string_view events, std::int32_t framesPerSecond);
  static std::vector<FrameEvent> ParseFrameEvents(std::string_view text);  // "12,bounce,Rough|40,rollstart"
  static std::optional<FrameEvent> ParseFrameEvent(std::string_view entry);

  bool IsEmpty() const { return keyFrames.empty(); }
  std::int32_t NumFrames() const { return IsEmpty() ? 0 : keyFrames.back().frame; }  // number of the last frame
  Vector3 FinalPosition() const { return IsEmpty() ? Vector3(0) : keyFrames.back().position; }
  float Duration() const { return GetFrameTime(float(NumFrames())); }

  std::int32_t GetFrame(float time) const;
  float GetFrameTime(float frame) const { return frame / float(framesPerSecond); }
  Vector3 GetPositionAtTime(float time) const;
  Vector3 GetVelocityAtFrame(std::int32_t frame) const;  // feet a second; zero outside the path

  std::int32_t GetApexFrame(std::int32_t maxFrame = -1) const;  // highest before `maxFrame`; -1: before the last frame
  float GetApexTime(float maxTime = 0) const;                   // 0 or less: relative to the end

  // `index` counts the events of that type, from the end if negative. Without such an event the result is null, frame
  // -1 or a negative time.
  const FrameEvent* FindFrameEvent(int index, FrameEvent::Type type) const;
  std::int32_t FindFrameByType(int index, FrameEvent::Type type) const;
  std::int32_t GetBounceFrame(int index) const { return FindFrameByType(index, FrameEvent::Type::Bounce); }
  std::int32_t GetRollStartFrame(int index) const { return FindFrameByType(index, FrameEvent::Type::RollStart); }
  float GetBounceTime(int index) const { return GetFrameTime(float(GetBounceFrame(index))); }
  float GetRollStartTime(int index) const { return GetFrameTime(float(GetRollStartFrame(index))); }

  // Distances are horizontal. The last two functions return -1 outside the path.
  std::int32_t FindClosestFrameXY(float x, float y) const;
  float FindClosestTimeXY(float x, float y) const { return GetFrameTime(ClosestFrameXY({x, y})); }
  float FindDistanceAtTime(float time) const;
  float FindTimeAtDistance(float distance) const;

  // Returns the time at which the ball leaves the region where `predicate` is true: of the last key frame inside
  // (`minNotMax`) or of the first one outside, or -1. The predicate gets scene coordinates.
  float FindPredicateTime(const std::function<bool(const Vector3&)>& predicate, bool minNotMax, float beginTime,
                          float endTime, float maxErrorTime) const;

 private:
  float ClosestFrameXY(const Vector2& point) const;
  std::size_t FirstKeyFrameFrom(float frame) const;  // or the last one, if all are earlier
};
