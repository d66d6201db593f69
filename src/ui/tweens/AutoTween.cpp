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

void CopyAutoTween::Created() {
  const NumberList& after = delays;
  std::vector<const Tween*> sources;
  for (const auto& component : prefabClone->Components()) {
    const auto* tween = dynamic_cast<const Tween*>(static_cast<Component*>(component));
    if (tween && tween->group == tweenGroup) sources.push_back(tween);
  }
  for (std::size_t i = 0; i < targets.size(); ++i) {
    for (const Tween* source : sources) {
      const Ref<Tween> copy = source->CopyTo(targets[i]);
      copy->SetEnabled(false);
      if (i < after.size()) copy->delay = after[i];
      if (auto* move = dynamic_cast<TweenPosition*>(&*copy)) move->relative = true;  // to where the target stands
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
