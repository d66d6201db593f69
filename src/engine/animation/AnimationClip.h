#pragma once
#include <algorithm>
#include <map>
#include <string>
#include <vector>

#include "engine/object/Transform.h"

class ModelValues;

inline Vector3 Between(const Vector3& from, const Vector3& to, float share) { return from + (to - from) * share; }
Quaternion Between(const Quaternion& from, const Quaternion& to, float share);  // the short way round

template <class T>
struct AnimationKeys {
  std::vector<float> times;  // seconds, in order
  std::vector<T> values;
  bool isStepped = false;

  float End() const { return times.empty() ? 0 : times.back(); }
  T At(float time, const T& withoutKeys) const {
    if (times.empty()) return withoutKeys;
    const auto next = std::size_t(std::ranges::upper_bound(times, time) - times.begin());
    if (next == 0) return values.front();
    if (next == times.size() || isStepped) return values[next - 1];
    return Between(values[next - 1], values[next], (time - times[next - 1]) / (times[next] - times[next - 1]));
  }
};

// An animation of bones, and its settings as an animator state. Models define these as custom properties with the names
// below, plus "on.TRIGGER": "STATE" for each transition and "event.MESSAGE": seconds.
struct AnimationClip {
  struct Track {
    AnimationKeys<Quaternion> rotations;
    AnimationKeys<Vector3> positions;
  };
  std::string name;
  float length = 0;                     // seconds
  std::map<std::string, Track> tracks;  // by the name of the bone

  std::string tag;
  float speed = 1;
  bool loop = false;         // false: holds the last pose
  std::string speedBy;       // a float parameter that multiplies the speed
  std::string mirrorBy;      // a bool parameter that swaps left and right
  float transitionTime = 0;  // seconds per outgoing transition
  bool finishes = false;     // transitions wait for its end
  float leadIn = 0;          // seconds to blend from the old pose after `Play`, at most until the next event
  std::map<std::string, std::string> transitions;  // target state by trigger
  std::multimap<float, std::string> events;        // messages to the animator's object, by their time

  static AnimationClip Described(std::string name, const ModelValues& values);
};
