#include "engine/ui/motion/PlayTween.h"

#include <typeinfo>

#include "engine/ui/motion/Tween.h"

void PlayTween::OnceFinished(Object* owner, std::function<void()> call) { once.push_back({owner, std::move(call)}); }

// What was played while the object was hidden begins only when it is seen. By then it would run beside the group that
// was played since, and could have the last word: a row that is free again would look locked.
static void SetAsideWhatWasNeverSeen(const Tween& played) {
  for (const auto& component : played.gameObject->Components()) {
    auto* other = dynamic_cast<Tween*>(static_cast<Component*>(component));
    if (!other || other->group == played.group || !other->HasYetToBeSeen()) continue;
    if (typeid(*other) == typeid(played)) other->SetEnabled(false);
  }
}

void PlayTween::Play(bool forward) {
  const GameObject* const on = target ? static_cast<GameObject*>(target) : gameObject;
  const int play = ++plays;  // one started later counts for itself
  running = 1;
  for (Tween* tween : Tween::AllOf(*on, group, includeChildren)) {
    SetAsideWhatWasNeverSeen(*tween);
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
