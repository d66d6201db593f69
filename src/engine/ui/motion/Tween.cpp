#include "engine/ui/motion/Tween.h"

#include "engine/object/Clock.h"

float Eased(Ease ease, float part) {
  const float left = 1 - part;
  switch (ease) {
    case Ease::Linear: return part;
    case Ease::CubicIn: return part * part * part;
    case Ease::CubicOut: return 1 - left * left * left;
    case Ease::CubicInOut: return part < 0.5f ? 4 * part * part * part : 1 - 4 * left * left * left;
    case Ease::BackOut: return 1 - left * left * (2.70158f * left - 1.70158f);
    case Ease::BounceOut: {
      constexpr float steep = 7.5625f, width = 2.75f;
      float from = 0, floor = 0;
      if (part >= 2.5f / width) {
        from = 2.625f, floor = 0.984375f;
      } else if (part >= 2 / width) {
        from = 2.25f, floor = 0.9375f;
      } else if (part >= 1 / width) {
        from = 1.5f, floor = 0.75f;
      }
      const float x = part - from / width;
      return steep * x * x + floor;
    }
  }
  return part;
}

std::vector<Tween*> Tween::AllOf(const GameObject& object, int group, bool includeChildren) {
  std::vector<Tween*> tweens;
  if (includeChildren) {
    tweens = object.FindAllInChildren<Tween>(GameObject::Search::All);
  } else {
    for (const auto& component : object.Components()) {
      if (auto* tween = dynamic_cast<Tween*>(static_cast<Component*>(component))) tweens.push_back(tween);
    }
  }
  std::erase_if(tweens, [group](const Tween* tween) { return tween->group != group; });
  return tweens;
}

void Tween::OnceFinished(Object* owner, std::function<void()> call) { once.push_back({owner, std::move(call)}); }

void Tween::TakeSettings(const Tween& other) {
  group = other.group;
  delay = other.delay;
  duration = other.duration;
  ease = other.ease;
  style = other.style;
  inRealTime = other.inRealTime;
  onFinished = other.onFinished;
}

void Tween::Play(bool isForward) {
  forward = isForward;
  startsAt = Now() + delay;
  isOverruled = false;
  SetEnabled(true);
  // Applies the value at once if the tween is already at its end, so that a new panel doesn't look different for one
  // frame.
  if (delay <= 0 && progress == (forward ? 1.0f : 0.0f)) Sample(progress, false);
}
void Tween::ResetToBeginning() {
  progress = forward ? 0.0f : 1.0f;
  startsAt = Now() + delay;
  Sample(progress, false);
}
void Tween::Sample(float part, bool finished) { Step(Eased(ease, std::clamp(part, 0.0f, 1.0f)), finished); }

double Tween::Now() const { return inRealTime ? Clock::UnscaledTime() : Clock::Time(); }

void Tween::Restart(float newDuration) {
  duration = newDuration;
  forward = true;
  isOverruled = false;
  progress = 0;
  style = Style::Once;
  startsAt = Now() + delay;
  SetEnabled(true);
}
void Tween::Start() {
  if (duration > 0) return;
  progress = 1;
  Sample(1, true);
  SetEnabled(false);
}

void Tween::Complete() {
  progress = forward ? 1.0f : 0.0f;
  if (!isOverruled) Sample(progress, true);
  SetEnabled(false);
  Finish();
}

void Tween::Update() {
  const double now = Now();
  if (startsAt < 0) startsAt = now + delay;
  if (now < startsAt) return;
  const auto passed = float(inRealTime ? Clock::UnscaledDeltaTime() : Clock::DeltaTime());
  progress += (forward ? 1.0f : -1.0f) * (duration > 0 ? passed / duration : 1000.0f);

  const bool over = forward ? progress >= 1 : progress <= 0;
  if (over && style == Style::Loop && duration > 0) {
    progress -= std::floor(progress);
  } else if (over && style == Style::PingPong && duration > 0) {
    progress = std::clamp(forward ? 2 - progress : -progress, 0.0f, 1.0f);
    forward = !forward;
  } else if (over) {
    return Complete();
  }
  if (!isOverruled) Sample(progress, false);
}

void Tween::Finish() {
  const auto told = std::exchange(once, {});
  onFinished.Raise(this);
  for (const Once& handler : told) {
    if (handler.owner) handler.call();
  }
}
