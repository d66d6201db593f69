#pragma once
#include <memory>
#include <set>

#include "engine/animation/AnimationClip.h"
#include "engine/object/Component.h"

// Animates the bones below its object. Each clip is a state; the animator begins in the first, and triggers start
// transitions. Mirroring swaps the bones whose names differ in "_L" and "_R", on a rig that is symmetrical in x.
class Animator final : public Component {
 public:
  using Clips = std::shared_ptr<const std::vector<AnimationClip>>;
  explicit Animator(Clips clips);  // at least one

  struct State {
    const AnimationClip* clip = nullptr;
    float normalizedTime = 0;  // continues past 1
  };
  const State& Current() const { return current; }  // during a transition: the old state
  const std::optional<State>& Next() const { return next; }
  bool IsInTransition() const { return next.has_value(); }

  // Applies the pose immediately. Returns false and changes nothing if the state doesn't exist.
  bool Play(std::string_view state, float normalizedTime = 0);
  void Stop() { isStopped = true; }  // until the next `Play`

  void SetTrigger(std::string_view name) { triggers.emplace(name); }  // stays set until it is used or reset
  void ResetTrigger(std::string_view name) { triggers.erase(std::string(name)); }
  void SetBool(std::string_view name, bool value) { SetFloat(name, value); }
  bool GetBool(std::string_view name) const { return Parameter(name, 0) != 0; }
  void SetFloat(std::string_view name, float value);

  void Created() override;
  void Update() override;
  void Disabled() override;

 private:
  struct Placing {
    Vector3 position;
    Quaternion rotation;
    bool operator==(const Placing&) const = default;
  };
  using Pose = std::vector<Placing>;  // one for each bone
  struct Bone {
    Weak<GameObject> object;
    std::string name;
    Placing rest;
    std::size_t opposite = 0;  // index of the mirrored bone, or its own
  };

  const AnimationClip* Find(std::string_view state) const;
  float Parameter(std::string_view name, float unset) const;
  void FindBones();
  void FollowTriggers();
  void Advance(State& state, float seconds) const;
  void EndTransition();
  Pose Sample(const State& state) const;
  void Show();

  const Clips clips;
  std::vector<Bone> bones;
  State current;
  std::optional<State> next;
  float inTransition = 0;  // seconds so far
  Pose shown, leftover;    // leftover: the old pose, which fades out during a lead-in
  float leadIn = 0, inLeadIn = 0;
  bool isStopped = false;
  std::set<std::string> triggers;
  std::map<std::string, float, std::less<>> parameters;
};
