#include "menu/title/BackDropPanel.h"

#include "engine/ui/UiPanel.h"
#include "menu/title/TitlePanel.h"

PANEL(CreateBackDropPanel, BackDropPanel, "BackDropPanel", FixedSize)
PANEL(CreateBackDropFadePanel, BackDropFadePanel, "BackDropFadePanel", FixedSize)
PANEL(CreateBackdropCoverPanel, BackdropCoverPanel, "BackdropCoverPanel", BaseWidth)

void BackDropFadePanel::Created() { gameObject->Find<UiPanel>()->SetAlpha(0); }

void BackDropFadePanel::StartFade(TitlePanel* titlePanel, bool on, bool useDelay) {
  if (fading && !isFading) fading->Stop();  // a fade that still waits for its delay
  fading = StartRoutine(Fade(Ref<TitlePanel>(titlePanel), on, useDelay ? fadeDelay : 0));
}

Routine BackDropFadePanel::Fade(Ref<TitlePanel> titlePanel, bool on, float delay) {
  if (delay > 0) co_await Seconds(delay);
  isFading = true;
  isFadingOn = on;
  if (titlePanel) titlePanel->StartRoutine(titlePanel->FadeCopyright(fadeTime));
  UiPanel* const shown = gameObject->Find<UiPanel>();
  const float from = shown->Alpha(), to = on ? 1 : 0;
  const double start = Clock::Time();
  // A picture already at its target alpha skips the loop and completes without waiting for a
  // frame. Otherwise, with a fadeTime of 2, half a second gives a part of 0.25, and fading out
  // from 1 then sets 0.75.
  for (float part = from == to ? 1.0F : 0.0F; part < 1;) {
    co_await EndOfFrame();
    part = fadeTime > 0 ? std::min(float(Clock::Time() - start) / fadeTime, 1.0F) : 1.0F;
    shown->SetAlpha(from + (to - from) * part);
  }
  isFadedOut = !on;
  isFading = false;
  onFadeComplete.Raise();
}
