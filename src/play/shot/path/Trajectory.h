#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Transform.h"

// The way of a ball as the server worked it out. Places are the server's (feet, z up), times are seconds from the
// hit. What is asked beyond the path has a harmless answer, also when the path is empty.
struct Trajectory {
  struct KeyFrame {
    std::int32_t frame = 0;
    Vector3 position{0};

    // "x,y,z,frame|x,y,z,frame". None at all when one of them is damaged, or when the frames run backwards.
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
  static constexpr float LongestDuration = 600;  // a path that claims more is damaged

  std::int32_t framesPerSecond = DefaultFramesPerSecond;
  std::vector<KeyFrame> keyFrames;
  std::vector<FrameEvent> frameEvents;

  // From the texts of a reply. Empty when the path can't be read; a rate below 1 means the usual one.
  static Trajectory Read(std::string_view path, std::string_view events, std::int32_t framesPerSecond);
  static std::vector<FrameEvent> ParseFrameEvents(std::string_view text);  // "12,bounce,Rough|40,rollstart"
  static std::optional<FrameEvent> ParseFrameEvent(std::string_view entry);

  bool IsEmpty() const { return keyFrames.empty(); }
  std::int32_t NumFrames() const { return IsEmpty() ? 0 : keyFrames.back().frame; }  // the last one's number
  Vector3 FinalPosition() const { return IsEmpty() ? Vector3(0) : keyFrames.back().position; }
  float Duration() const { return GetFrameTime(float(NumFrames())); }

  std::int32_t GetFrame(float time) const;
  float GetFrameTime(float frame) const { return frame / float(framesPerSecond); }
  Vector3 GetPositionAtTime(float time) const;
  Vector3 GetVelocityAtFrame(std::int32_t frame) const;  // feet a second; zero outside the path

  std::int32_t GetApexFrame(std::int32_t maxFrame = -1) const;  // the highest before that one; -1: before the last
  float GetApexTime(float maxTime = 0) const;                   // 0 and less count from the end

  // Among those of one type, and from the last when the index is negative. Without such an event the frame is -1 and
  // the time negative.
  const FrameEvent* FindFrameEvent(int index, FrameEvent::Type type) const;
  std::int32_t FindFrameByType(int index, FrameEvent::Type type) const;
  std::int32_t GetBounceFrame(int index) const { return FindFrameByType(index, FrameEvent::Type::Bounce); }
  std::int32_t GetRollStartFrame(int index) const { return FindFrameByType(index, FrameEvent::Type::RollStart); }
  float GetBounceTime(int index) const { return GetFrameTime(float(GetBounceFrame(index))); }
  float GetRollStartTime(int index) const { return GetFrameTime(float(GetRollStartFrame(index))); }

  // Over the ground, without heights. The last two answer -1 outside the path.
  std::int32_t FindClosestFrameXY(float x, float y) const;
  float FindClosestTimeXY(float x, float y) const { return GetFrameTime(ClosestFrameXY({x, y})); }
  float FindDistanceAtTime(float time) const;
  float FindTimeAtDistance(float distance) const;

  // When the ball leaves a region that it starts in: the time of the last key frame inside (`minNotMax`) or of the
  // first outside, or -1. The predicate is given places of the scene.
  float FindPredicateTime(const std::function<bool(const Vector3&)>& predicate, bool minNotMax, float beginTime,
                          float endTime, float maxErrorTime) const;

 private:
  float ClosestFrameXY(const Vector2& point) const;
  std::size_t FirstKeyFrameFrom(float frame) const;  // the last one when there is none so late
};
