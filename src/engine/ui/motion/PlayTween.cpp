#include "engine/ui/motion/PlayTween.h"

#include <typeinfo>

#include "engine/ui/motion/Tween.h"

void PlayTween::OnceFinished(Object* owner, std::function<void()> call) { once.push_back({owner, std::move(call)}); }

// A group and its negative are opposites. When both run, or one has waited on a hidden object, the one that was played
// last counts: a value that isn't chosen any more would stay highlighted, and a free row look locked.
static void OverruleOpposite(const Tween& played) {
  if (played.group == 0) return;
  for (const auto& component : played.gameObject->Components()) {
    auto* other = dynamic_cast<Tween*>(static_cast<Component*>(component));
    if (other && other->group == -played.group && typeid(*other) == typeid(played) && other != &played) {
      other->Overrule();
    }
  }
}

void PlayTween::Play(bool forward) {
  const GameObject* const on = target ? static_cast<GameObject*>(target) : gameObject;
  const int play = ++plays;  // one started later counts for itself
  running = 1;
  for (Tween* tween : Tween::AllOf(*on, group, includeChildren)) {
    OverruleOpposite(*tween);
    const bool towards =
        direction == Direction::Toggle ? !tween->IsForward() : forward == (direction == Direction::Forward);
    tween->Play(towards);
    if (resetOnPlay) tween->ResetToBeginning();
    const bool atItsEnd = tween->Progress() == (towards ? 1.0f : 0.0f);
    if (atItsEnd || !tween->gameObject->IsActiveInTree()) continue;  // never reports
    if (tween->style != Tween::Style::Once) continue;
    ++running;
    tween->OnceFinished(this, [this, play] {
      if (play == plays && --running == 0) Finish();
    });
  }
  if (--running == 0) Finish();
}

void PlayTween::Finish() {
  const auto told = std::exchange(once, {});
  onFinished.Raise();
  for (const Once& handler : told) {
    if (handler.owner) handler.call();
  }
}
