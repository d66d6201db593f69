/*
 * Plays one clip at a time by writing its curves' values into the object and its children. `Play`
 * shows the first moment at once; each `Update` then advances the time, applies the values with
 * `Show` and sends the messages that came due. `playing` is null when nothing runs, and a clip
 * that plays once clears it at its end.
 */
#include "engine/ui/motion/Animation.h"

#include "engine/object/Clock.h"
#include "engine/object/GameObject.h"
#include "engine/ui/Widget.h"

void Animation::Started() {
  if (playOnStart) Play();
}
void Animation::Disabled() { Stop(); }

TemplateClip* Animation::FindClip(std::string_view name) const {
  const auto found = std::ranges::find_if(clips, [&](const auto& one) { return one->name == name; });
  return found == clips.end() ? nullptr : static_cast<TemplateClip*>(*found);
}

void Animation::Play() {
  playing = clip ? clip : clips.empty() ? nullptr : clips.front();
  time = 0;
  if (playing) Show(*playing, 0);
}
// The clip found also becomes the one that a plain `Play()` starts. An unknown name leaves the
// current clip running.
bool Animation::Play(std::string_view name) {
  TemplateClip* found = FindClip(name);
  if (!found) return false;
  clip = Ref<TemplateClip>(found);
  Play();
  return true;
}
void Animation::Stop() { playing = nullptr; }

void Animation::Update() {
  // Holds the clip until the end of the method, even if a message stops it or starts another.
  const Ref<TemplateClip> now = playing;
  if (!now) return;
  const double before = time;
  time += Clock::DeltaTime();
  const bool ends = now->repeat == TemplateClip::Repeat::Once && time >= now->length;
  if (ends) time = now->length;
  // Keeps the divisions and the loop over calls from working with a length of 0.
  const double length = std::max(now->length, 0.001);
  double at = ends ? now->length : std::fmod(time, length);
  // Every second round runs backwards: with length 2, time 2.5 shows 1.5.
  if (now->repeat == TemplateClip::Repeat::BackAndForth && std::fmod(time, 2 * length) >= length) at = length - at;
  Show(*now, at);
  if (ends) playing = nullptr;  // before the calls: they may play the next one
  const double round = std::floor(before / length) * length;
  for (const TemplateClip::Call& call : now->calls) {
    for (double due = round + call.at; due <= time; due += length) {
      // Sends what lies after `before` and up to `time`, also across rounds: with length 1, a call
      // at 0.25 is sent between 0.9 and 1.3, due at 1.25. The second condition lets a call at 0
      // through in the first frame.
      if (due > before || (due == 0 && before == 0)) gameObject->SendMessage(call.message);
      if (now->repeat == TemplateClip::Repeat::Once) break;
    }
  }
}

static void Apply(GameObject& object, TemplateClip::Value value, float to) {
  using enum TemplateClip::Value;
  Transform& transform = object.transform;
  // The comparisons and indices rely on the order of `Value`: places, turns, scales, then the
  // rest.
  if (value <= Z) {
    Vector3 place = transform.LocalPosition();
    place[int(value)] = to;
    transform.SetLocalPosition(place);
  } else if (value <= TurnZ) {
    Vector3 angles = transform.LocalEulerAngles();
    angles[int(value) - int(TurnX)] = to;
    transform.SetLocalEulerAngles(angles);
  } else if (value <= Scale) {
    const Vector3 scale = transform.LocalScale();
    transform.SetLocalScale(value == ScaleX   ? Vector3(to, scale.y, scale.z)
                            : value == ScaleY ? Vector3(scale.x, to, scale.z)
                                              : Vector3(to));
  } else if (value == Active) {
    object.SetActive(to >= 0.5f);
  } else if (auto* widget = object.Find<Widget>()) {
    widget->SetAlpha(to);
  }
}

void Animation::Show(const TemplateClip& shown, double at) const {
  for (const TemplateClip::Track& track : shown.tracks) {
    // A track whose child isn't found is skipped; the others still apply.
    GameObject* object = track.path.empty() ? gameObject : gameObject->FindChild(track.path);
    if (object) Apply(*object, track.value, track.curve.At(float(at)));
  }
}
