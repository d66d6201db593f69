/*
 * Runs the full-screen button, the fades and the attention signals of the overlay panels.
 * ScreenGlowPanel starts up to three independent loops, each of which counts its own public
 * counter down to zero and then checks the others, so the last one to end destroys the panel. The
 * counters must therefore be set before Started runs.
 */
#include "ui/look/OverlayPanels.h"

#include "core/logging/DebugUtils.h"
#include "core/util/JexUtilities.h"
#include "engine/device/Display.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateDarkenScreenPanel, DarkenScreenPanel, "DarkenScreenPanel", FixedSize)
PANEL(CreateDarkOverlayPanel, DarkOverlayPanel, "DarkOverlayPanel", BaseWidth)
PANEL(CreateScreenGlowPanel, ScreenGlowPanel, "ScreenGlowPanel", FixedSize)

void DarkOverlayPanel::Started() {
  fullScreenButton->onClick.Add(this, [](GameObject*) {
    const auto log = [](const char* when) {
      DebugUtils::LogError(std::string(when) + (Display::IsFullScreen() ? "True" : "False"));
    };
    log("BEFORE: ");
    Display::Set(Display::Current(), !Display::IsFullScreen());
    log("AFTER : ");
  });
}
Routine DarkOverlayPanel::FadeIn() { co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeInTweenGroup); }
Routine DarkOverlayPanel::FadeOut() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup);
}

void ScreenGlowPanel::Started() {
  // Without its sound source or tween a loop can't run, so its count is cleared; otherwise
  // IsComplete would stay false and the panel would never go away.
  if (!soundSource) numOfPlays = 0;
  if (!tween) numOfFlashes = 0;
  if (numOfPlays > 0) StartRoutine(Play());
  if (numOfFlashes > 0) StartRoutine(Flash());
  if (numOfVibrations > 0) StartRoutine(Vibrate());
}
Routine ScreenGlowPanel::Play() {
  for (; numOfPlays > 0; numOfPlays = numOfPlays - 1) {
    co_await Seconds(playDelay);
    soundSource->Play();
  }
  CheckForCompletion();
}
Routine ScreenGlowPanel::Flash() {
  // Adds the extra flash: a count of 2 starts the loop at 3, and at the default delay the third
  // flash comes after 2.25 seconds.
  for (numOfFlashes = numOfFlashes + 1; numOfFlashes > 0; numOfFlashes = numOfFlashes - 1) {
    co_await Seconds(flashDelay);
    tween->PlayForward();
    tween->ResetToBeginning();
  }
  CheckForCompletion();
}
Routine ScreenGlowPanel::Vibrate() {
  for (; numOfVibrations > 0; numOfVibrations = numOfVibrations - 1) {
    co_await Seconds(vibrationDelay);
    JexUtilities::Vibrate();
  }
  CheckForCompletion();
}
void ScreenGlowPanel::CheckForCompletion() {
  if (!IsComplete()) return;
  Stop();
  Destroy();
}
