#include "ui/dialogs/ProgressPanel.h"

#include "engine/object/Waits.h"
#include "ui/BackKey.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateProgressPanel, ProgressPanel, "ProgressPanel", FixedSize)

void ProgressPanel::Created() {
  Reset();
  OnBackKey(content, this, [this] {  // only works while the content is visible
    if (allowCancel) cancelButton->onClick.Raise(cancelButton->gameObject);
  });
}

void ProgressPanel::Load(double delay) {
  if (state == State::Tweening || state == State::OnScreen) return;
  revealDelay = delay;
  if (delay <= 0) {
    Reveal();
  } else if (state == State::Initial) {
    state = State::Delaying;
    delaying = StartRoutine(Delay());
  }
}

Routine ProgressPanel::Delay() {
  while (revealDelay > 0) {
    co_await NextFrame();
    revealDelay -= Clock::DeltaTime();
  }
  Reveal();
}

void ProgressPanel::Reveal() {
  if (delaying) std::exchange(delaying, nullptr)->Stop();
  state = State::Tweening;
  content->SetActive(true);
  entrance->OnceFinished(this, [this] {
    if (state == State::Tweening) Finish();
  });
  PlayTweenHelper::PlayTweenGroup(entrance, entranceTweenGroup, true);
}

void ProgressPanel::Finish() {
  state = State::OnScreen;
  SetAllowCancel(allowCancel);
}

void ProgressPanel::Reset() {
  if (delaying) std::exchange(delaying, nullptr)->Stop();
  state = State::Initial;
  content->SetActive(false);
  cancelButton->gameObject->SetActive(false);
}

void ProgressPanel::SetAllowCancel(bool allow) {
  allowCancel = allow;
  if (state == State::OnScreen) cancelButton->gameObject->SetActive(allow);
}
