#include "play/aim/meter/PullSlider.h"

#include "engine/object/Waits.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/tweens/PlayTweenHelper.h"

void PullSlider::Created() {
  pulse->Find<TweenScale>()->onFinished.Add(this, [](Tween* growth) { growth->gameObject->SetActive(false); });
}

void PullSlider::ShowPressed() {
  if (isDragging || !gameObject->IsActiveInTree()) return;
  StopRoutines();
  StartRoutine(LightArrows());
  pulse->SetActive(true);
  PlayTweenHelper::PlayGroupOn({pulse}, 0);
  hint->Find<TweenAlpha>()->PlayReverse();
}

Routine PullSlider::LightArrows() {
  HideArrows();
  const float rate = float(arrows.size()) / arrowsTotalAnimationTime;
  for (const auto& arrow : arrows) {
    arrow->gameObject->SetActive(true);
    for (float lit = 0; lit < 1; lit += rate * float(Clock::DeltaTime())) {
      arrow->SetAlpha(lit);
      co_await NextFrame();
    }
    arrow->SetAlpha(1);
  }
}
void PullSlider::HideArrows() {
  for (const auto& arrow : arrows) arrow->gameObject->SetActive(false);
}

float PullSlider::TravelAtRest() const { return top->Find<Widget>()->Place().y - button->Place().y; }

void PullSlider::ShowDragging(float fullPull) {
  if (std::exchange(isDragging, true) || !gameObject->IsActiveInTree()) return;
  Widget& whole = *gameObject->Find<Widget>();
  heightAtRest = whole.Height();
  whole.SetHeight(heightAtRest + int(fullPull - TravelAtRest()));
  travel = fullPull;
  sliderFill->gameObject->SetActive(true);
  StopRoutines();
  HideArrows();
  StartRoutine(FadeLabel());
}
Routine PullSlider::FadeLabel() {
  constexpr float perSecond = 4;
  while (buttonLabel->Alpha() > 0) {
    buttonLabel->SetAlpha(std::max(buttonLabel->Alpha() - perSecond * float(Clock::DeltaTime()), 0.0F));
    co_await NextFrame();
  }
}

void PullSlider::ShowPower(float share) {
  const float rise = std::clamp(share, 0.0F, 1.0F) * travel.value_or(TravelAtRest());
  button->MoveFromPlace({0, rise});
  sliderFill->SetHeight(button->Height() + int(rise));
}

void PullSlider::ShowReleased() {
  track->SetActive(false);
  pulse->SetActive(false);
}

void PullSlider::Reset() {
  isDragging = false;
  if (std::exchange(travel, {})) gameObject->Find<Widget>()->SetHeight(heightAtRest);
  StopRoutines();
  HideArrows();
  sliderFill->gameObject->SetActive(false);
  button->MoveFromPlace({0, 0});
  pulse->SetActive(false);
  hint->Find<TweenAlpha>()->PlayForward();
  track->SetActive(true);
  buttonLabel->SetAlpha(1);
}
