/*
 * Plays the tweens of one group on several targets, which FindTweens gathers anew for each call.
 * PlayAndWait first applies the delays, then starts everything through Play and watches the tweens
 * until they stop. CopyAutoTween gives the targets their tweens beforehand, when it is created.
 * AutoTweenTrigger runs a sequence or an animation, and then switches other objects off and on.
 */
#include "ui/tweens/AutoTween.h"

#include "engine/object/Waits.h"
#include "engine/ui/motion/Animation.h"
#include "engine/ui/motion/Tweens.h"

void AutoTween::Started() {
  if (autoPlay) Play();
}

std::vector<Tween*> AutoTween::FindTweens() const {
  std::vector<Tween*> found;
  for (GameObject* target : targets) {
    if (!target) continue;
    const auto tweens = Tween::AllOf(*target, tweenGroup, includeChildren);
    found.insert(found.end(), tweens.begin(), tweens.end());
  }
  return found;
}

void AutoTween::Play(Direction direction) {
  const bool isFirst = !std::exchange(hasPlayed, true);
  for (Tween* tween : FindTweens()) {
    // Decided before the tween is played, because an enabled tween counts as still running here.
    const bool restarts = isFirst || resetOnPlay || (resetIfDisabled && !tween->IsEnabled());
    if (enabledIfDisable) tween->gameObject->SetActive(true);
    tween->Play(direction == Direction::Forward);
    if (restarts) tween->ResetToBeginning();
  }
}

void AutoTween::TakeDelays() {
  const NumberList& after = delays;
  // Ends with the shorter list: delays of 0 and 0.5 for three targets change only the tweens of
  // the second.
  for (std::size_t i = 0; i < std::min(after.size(), targets.size()); ++i) {
    if (after[i] == 0 || !targets[i]) continue;
    for (Tween* tween : Tween::AllOf(*targets[i], tweenGroup, includeChildren)) tween->delay = after[i];
  }
}
Routine AutoTween::PlayAndWait(Direction direction) {
  TakeDelays();
  std::vector<Weak<Tween>> running;
  float longest = 0;
  for (Tween* tween : FindTweens()) {
    running.emplace_back(tween);
    longest = std::max(longest, tween->delay + tween->duration);
  }
  Play(direction);
  // A tween that never stops can't hold up the caller for good. Delay 0.5 with duration 0.3, and
  // delay 0 with duration 0.6, make `longest` 0.8, so the wait ends after about 1.8 seconds at the
  // latest.
  const double latest = Clock::Time() + longest + 1;
  const auto runs = [](const Weak<Tween>& tween) { return tween && tween->IsEnabled(); };
  while (std::ranges::any_of(running, runs) && Clock::Time() <= latest) co_await NextFrame();
}

void AutoTween::Reset() {
  for (Tween* tween : FindTweens()) tween->ResetToBeginning();
}

void CopyAutoTween::Created() {
  const NumberList& after = delays;
  const auto sources = Tween::AllOf(*prefabClone, tweenGroup, false);
  for (std::size_t i = 0; i < targets.size(); ++i) {
    for (const Tween* source : sources) {
      const Ref<Tween> copy = source->CopyTo(targets[i]);
      // The copies stay off until Play starts them.
      copy->SetEnabled(false);
      if (i < after.size()) copy->delay = after[i];
      if (auto* move = dynamic_cast<TweenPosition*>(&*copy)) move->relative = true;  // to each target's own position
    }
  }
}
void CopyAutoTween::Started() {
  autoPlayInitted = true;
  Enabled();
}
// Does nothing before Started has set the flag. Started then calls it once itself, and each later
// enabling plays the sequence again.
void CopyAutoTween::Enabled() {
  if (autoPlayInitted && autoPlay) Play();
}

void AutoTweenTrigger::Started() {
  if (triggerOnStart) Trigger();
}
void AutoTweenTrigger::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "OnClick") Trigger();
}
void AutoTweenTrigger::Trigger() { StartRoutine(Play()); }
void AutoTweenTrigger::Reset() {
  if (autoTween) autoTween->Reset();
}
Routine AutoTweenTrigger::Play() {
  if (autoTween) {
    auto direction = autoTween->OwnDirection();
    if (directionOverride == Direction::Forward) direction = AutoTween::Direction::Forward;
    if (directionOverride == Direction::Reverse) direction = AutoTween::Direction::Reverse;
    if (waitForCompletion) {
      co_await autoTween->PlayAndWait(direction);
    } else {
      autoTween->Play(direction);
    }
  } else if (auto* animation = gameObject->Find<Animation>()) {
    animation->Play();
  }
  co_await EndOfFrame();
  // Hiding comes before showing, so an object in both lists ends up active.
  for (GameObject* object : disableAfterCompletion) object->SetActive(false);
  for (GameObject* object : enableAfterCompletion) object->SetActive(true);
}
