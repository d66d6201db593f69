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

// A motion of bones, and how it behaves as a state of an animator. A model says the latter in the clip's custom
// properties, under the names below, with "on.TRIGGER": "STATE" for each way out and "event.MESSAGE": seconds.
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
  bool loop = false;         // else it holds its end
  std::string speedBy;       // a float parameter that multiplies the speed
  std::string mirrorBy;      // a bool parameter that swaps left and right
  float transitionTime = 0;  // seconds that each way out takes
  bool finishes = false;     // the ways out wait for its end
  float leadIn = 0;          // when it is played, the pose before melts away in so many seconds, or by the next event
  std::map<std::string, std::string> transitions;  // by their trigger
  std::multimap<float, std::string> events;        // messages to the animator's object, by their time

  static AnimationClip Described(std::string name, const ModelValues& values);
};
