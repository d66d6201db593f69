#include "ui/tweens/AutoTween.h"

#include "engine/object/Waits.h"
#include "engine/ui/Tweens.h"

void AutoTween::Started() {
  if (autoPlay) Play();
}

std::vector<Tween*> AutoTween::FindTweens() const {
  std::vector<Tween*> found;
  for (GameObject* target : targets) {
    if (!target) continue;
    for (Tween* tween : target->FindAllInChildren<Tween>(GameObject::Search::All)) {
      if (tween->group == tweenGroup) found.push_back(tween);
    }
  }
  return found;
}

void AutoTween::Play(Direction direction) {
  const bool restarts = resetOnPlay || !std::exchange(hasPlayed, true);
  for (Tween* tween : FindTweens()) {
    tween->Play(direction == Direction::Forward);
    if (restarts) tween->ResetToBeginning();
  }
}

Routine AutoTween::PlayAndWait(Direction direction) {
  std::vector<Weak<Tween>> running;
  float longest = 0;
  for (Tween* tween : FindTweens()) {
    running.emplace_back(tween);
    longest = std::max(longest, tween->delay + tween->duration);
  }
  Play(direction);
  const double latest = Clock::Time() + longest + 1;
  const auto runs = [](const Weak<Tween>& tween) { return tween && tween->IsEnabled(); };
  while (std::ranges::any_of(running, runs) && Clock::Time() <= latest) co_await NextFrame();
}

void AutoTween::Reset() {
  for (Tween* tween : FindTweens()) tween->ResetToBeginning();
}

template <class T>
static Tween* CopyOf(const Tween& tween, GameObject* target) {
  const auto* source = dynamic_cast<const T*>(&tween);
  if (!source) return nullptr;
  const Ref<T> copy = target->Add<T>();
  copy->from = source->from;
  copy->to = source->to;
  if constexpr (std::is_same_v<T, TweenPosition>) copy->relative = true;  // to where the target stands
  return copy;
}
static Tween* CopyComponent(const Tween& source, GameObject* target) {
  for (const auto copyAs : {CopyOf<TweenPosition>, CopyOf<TweenRotation>, CopyOf<TweenScale>, CopyOf<TweenAlpha>,
                            CopyOf<TweenColor>, CopyOf<TweenSize>}) {
    Tween* copy = copyAs(source, target);
    if (!copy) continue;
    copy->group = source.group;
    copy->duration = source.duration;
    copy->ease = source.ease;
    copy->style = source.style;
    copy->inRealTime = source.inRealTime;
    copy->SetEnabled(false);
    return copy;
  }
  return nullptr;
}

void CopyAutoTween::Created() {
  const NumberList& after = delays;
  std::vector<const Tween*> sources;
  for (const auto& component : prefabClone->Components()) {
    const auto* tween = dynamic_cast<const Tween*>(static_cast<Component*>(component));
    if (tween && tween->group == tweenGroup) sources.push_back(tween);
  }
  for (std::size_t i = 0; i < targets.size(); ++i) {
    for (const Tween* source : sources) {
      if (Tween* copy = CopyComponent(*source, targets[i])) copy->delay = i < after.size() ? after[i] : source->delay;
    }
  }
}
void CopyAutoTween::Started() {
  autoPlayInitted = true;
  Enabled();
}
void CopyAutoTween::Enabled() {
  if (autoPlayInitted && autoPlay) Play(playsBackwards ? Direction::Reverse : Direction::Forward);
}

void AutoTweenTrigger::Started() {
  if (triggerOnStart) Trigger();
}
void AutoTweenTrigger::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "OnClick") Trigger();
}
void AutoTweenTrigger::Trigger() { StartRoutine(Play()); }
Routine AutoTweenTrigger::Play() {
  const auto direction = playsBackwards ? AutoTween::Direction::Reverse : AutoTween::Direction::Forward;
  if (waitForCompletion) {
    co_await autoTween->PlayAndWait(direction);
  } else {
    autoTween->Play(direction);
  }
  co_await EndOfFrame();
  for (GameObject* object : disableAfterCompletion) object->SetActive(false);
  for (GameObject* object : enableAfterCompletion) object->SetActive(true);
}
