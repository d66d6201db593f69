#include "ui/tweens/AutoTween.h"

#include "engine/object/Waits.h"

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
