/*
 * Moves a circle to the centre of the swing meter, plays a sound, then runs two groups of tweens
 * with a pause between them and destroys the panel.
 */
#include "play/shot/flight/PerfectSwingPanel.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/Widget.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreatePerfectSwingPanel, PerfectSwingPanel, "PerfectSwingPanel", PixelPerfect)

void PerfectSwingPanel::Init(SwingMeterPanel* swingMeterPanel) {
  const Vector3 centre =
      UiCamera::FindForLayer(gameObject->layer)->ScreenToWorld(swingMeterPanel->display->CenterRegionWorldSpace());
  circle->Find<Widget>()->MoveFromPlace(gameObject->transform.InverseTransformPoint(centre));
  perfectSwingSound->Play();
  StartRoutine(Play());
}

Routine PerfectSwingPanel::Play() {
  constexpr int tweenOnTweenGroup = 10, tweenOffTweenGroup = 20;
  // Each group is awaited to its end, so the second can't start while the first still runs.
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, tweenOnTweenGroup);
  co_await Seconds(timeInBetweenOnAndOffTween);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, tweenOffTweenGroup);
  co_await Seconds(0.25);
  Destroy();
}
