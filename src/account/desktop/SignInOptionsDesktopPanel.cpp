/*
 * Fills the options panel with its rows, video before volume, and plays the animation that hides
 * it.
 */
#include "account/desktop/SignInOptionsDesktopPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSignInOptionsDesktopPanel, SignInOptionsDesktopPanel, "Desktop/Login/DesktopSignInOptionsPanel", BaseWidth)

void SignInOptionsDesktopPanel::RecreateOptions() {
  // Without this, a second call would add the rows again.
  ClearRows();
  CreateVideoRows();
  CreateVolumeRows();
}
Routine SignInOptionsDesktopPanel::HidePanel() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, hideTweenGroup);
}
