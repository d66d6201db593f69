/*
 * Builds animation clips from named model values and blends rotations.
 */
#include "engine/animation/AnimationClip.h"

#include "engine/models/ModelValues.h"

// A share of 0 gives from and 1 gives to. Normalizing removes rounding errors, so the result stays
// a pure rotation.
Quaternion Between(const Quaternion& from, const Quaternion& to, float share) {
  return glm::normalize(glm::slerp(from, to, share));
}

// Missing values get defaults, and speed is held between 0 and 100: 250 becomes 100.
AnimationClip AnimationClip::Described(std::string name, const ModelValues& values) {
  AnimationClip clip{.name = std::move(name),
                     .tag = values.Get<std::string>("tag", ""),
                     .speed = std::clamp(values.Get("speed", 1.0f), 0.0f, 100.0f),
                     .loop = values.IsSet("loop"),
                     .speedBy = values.Get<std::string>("speedBy", ""),
                     .mirrorBy = values.Get<std::string>("mirrorBy", ""),
                     .transitionTime = values.Get("transitionTime", 0.0f),
                     .finishes = values.IsSet("finishes"),
                     .leadIn = values.Get("leadIn", 0.0f)};
  constexpr std::string_view way = "on.", event = "event.";
  // The prefix decides the use and is cut off: "on.jump" with "leap" maps jump to leap, and
  // "event.step" with 0.4 adds step at 0.4.
  for (const auto& [key, value] : values.all) {
    if (key.starts_with(way)) clip.transitions[key.substr(way.size())] = values.Get<std::string>(key, "");
    if (key.starts_with(event)) clip.events.emplace(values.Get(key, 0.0f), key.substr(event.size()));
  }
  return clip;
}
