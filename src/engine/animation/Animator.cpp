#include "engine/animation/Animator.h"

#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/object/Log.h"

// "ankle_L_joint" for "ankle_R_joint" and the other way round; any other name stays.
static std::string OppositeBoneName(std::string name) {
  for (std::size_t i = 1; i < name.size(); ++i) {
    const bool standsAlone = name[i - 1] == '_' && (i + 1 == name.size() || name[i + 1] == '_');
    if (standsAlone && (name[i] == 'L' || name[i] == 'R')) name[i] = name[i] == 'L' ? 'R' : 'L';
  }
  return name;
}

Animator::Animator(Clips all) : clips(std::move(all)), current{&clips->at(0)} {}

void Animator::Created() { FindBones(); }

void Animator::FindBones() {
  std::set<std::string> names;
  for (const AnimationClip& clip : *clips) {
    for (const auto& [name, track] : clip.tracks) {
      if (!names.contains(name)) names.insert({name, OppositeBoneName(name)});
    }
  }
  std::map<std::string, std::size_t> numbers;
  for (const std::string& name : names) {
    GameObject* object = gameObject->FindByName(name);
    if (!object) continue;
    numbers[name] = bones.size();
    bones.push_back(
        {object, name, {object->transform.LocalPosition(), object->transform.LocalRotation()}, bones.size()});
    shown.push_back(bones.back().rest);
  }
  for (Bone& bone : bones) {
    if (const auto found = numbers.find(OppositeBoneName(bone.name)); found != numbers.end()) {
      bone.opposite = found->second;
    }
  }
}

const AnimationClip* Animator::Find(std::string_view state) const {
  const auto found = std::ranges::find(*clips, state, &AnimationClip::name);
  return found == clips->end() ? nullptr : &*found;
}
float Animator::Parameter(std::string_view name, float unset) const {
  const auto found = parameters.find(name);
  return found == parameters.end() ? unset : found->second;
}
void Animator::SetFloat(std::string_view name, float value) {
  parameters.insert_or_assign(std::string(name), value);
  Show();
}

bool Animator::Play(std::string_view state, float normalizedTime) {
  const AnimationClip* clip = Find(state);
  if (!clip) {
    Log(LogLevel::Warning, "The animator of " + gameObject->name + " has no state " + std::string(state));
    return false;
  }
  const float start = normalizedTime * clip->length;
  const auto event = clip->events.upper_bound(start);
  leadIn = event == clip->events.end() ? clip->leadIn : std::min(clip->leadIn, event->first - start);
  inLeadIn = 0;
  leftover = shown;
  current = {clip, normalizedTime};
  next.reset();
  isStopped = false;
  Show();
  return true;
}

void Animator::Update() {
  if (isStopped) return;
  const auto seconds = float(Clock::DeltaTime());
  if (!next) FollowTriggers();
  const State before = current;
  Advance(current, seconds);
  const float from = before.normalizedTime * before.clip->length, to = current.normalizedTime * before.clip->length;
  inLeadIn += seconds;
  if (next) {
    Advance(*next, seconds);
    inTransition += seconds;
    if (inTransition >= current.clip->transitionTime) EndTransition();
  }
  Show();
  for (const auto& [time, message] : before.clip->events) {
    if (from < time && time <= to) gameObject->SendMessage(message);
  }
}

// The figure mustn't be between two states when it is enabled again.
void Animator::Disabled() {
  if (next) EndTransition();
}
void Animator::EndTransition() { current = *std::exchange(next, {}); }

void Animator::FollowTriggers() {
  if (current.clip->finishes && current.normalizedTime < 1) return;
  for (const auto& [trigger, state] : current.clip->transitions) {
    const AnimationClip* clip = triggers.contains(trigger) ? Find(state) : nullptr;
    if (!clip) continue;
    triggers.erase(trigger);
    next = State{clip};
    inTransition = 0;
    return;
  }
}

void Animator::Advance(State& state, float seconds) const {
  constexpr float still = 1 / 60.0f;  // seconds; for clips with a single pose
  const AnimationClip& clip = *state.clip;
  state.normalizedTime += seconds * clip.speed * Parameter(clip.speedBy, 1) / std::max(clip.length, still);
}

Animator::Pose Animator::Sample(const State& state) const {
  const AnimationClip& clip = *state.clip;
  const float time = (clip.loop ? glm::fract(state.normalizedTime) : state.normalizedTime) * clip.length;
  const bool isMirrored = GetBool(clip.mirrorBy);
  Pose pose;
  pose.reserve(bones.size());
  for (const Bone& bone : bones) {
    const Bone& source = isMirrored ? bones[bone.opposite] : bone;
    auto& [position, rotation] = pose.emplace_back(source.rest);
    if (const auto found = clip.tracks.find(source.name); found != clip.tracks.end()) {
      position = found->second.positions.At(time, position);
      rotation = found->second.rotations.At(time, rotation);
    }
    if (!isMirrored) continue;
    position.x = -position.x;
    rotation = {rotation.w, rotation.x, -rotation.y, -rotation.z};
  }
  return pose;
}

void Animator::Show() {
  Pose pose = Sample(current);
  const auto blend = [&pose](const Pose& other, float share) {
    const float eased = glm::smoothstep(0.0f, 1.0f, share);
    for (std::size_t i = 0; i < pose.size(); ++i) {
      pose[i] = {Between(pose[i].position, other[i].position, eased),
                 Between(pose[i].rotation, other[i].rotation, eased)};
    }
  };
  if (inLeadIn < leadIn) blend(leftover, 1 - inLeadIn / leadIn);
  if (next) blend(Sample(*next), inTransition / current.clip->transitionTime);

  // Bones that haven't moved are skipped, so that the skin on them needn't be updated.
  for (std::size_t i = 0; i < bones.size(); ++i) {
    GameObject* object = bones[i].object;
    if (!object || pose[i] == shown[i]) continue;
    object->transform.SetLocalPosition(pose[i].position);
    object->transform.SetLocalRotation(pose[i].rotation);
  }
  shown = std::move(pose);
}
