#include "engine/ui/motion/PlayTween.h"

#include <typeinfo>

#include "engine/ui/motion/Tween.h"

void PlayTween::OnceFinished(Object* owner, std::function<void()> call) { once.push_back({owner, std::move(call)}); }

// Tweens of a group and of its negative are opposites. If both run, or one has waited on a hidden object, only the last
// one played takes effect. Otherwise a value could stay highlighted after another one was chosen.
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
  const int play = ++plays;  // callbacks of earlier calls don't count
  running = 1;
  for (Tween* tween : Tween::AllOf(*on, group, includeChildren)) {
    OverruleOpposite(*tween);
    const bool towards =
        direction == Direction::Toggle ? !tween->IsForward() : forward == (direction == Direction::Forward);
    tween->Play(towards);
    if (resetOnPlay) tween->ResetToBeginning();
    const bool atItsEnd = tween->Progress() == (towards ? 1.0f : 0.0f);
    if (atItsEnd || !tween->gameObject->IsActiveInTree()) continue;  // never reports an end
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
