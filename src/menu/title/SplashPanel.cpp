/*
 * Fades out the splash screen through a tween group, and ends when it finishes.
 */
#include "menu/title/SplashPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateSplashPanel, SplashPanel, "SplashPanel", FixedSize)

Routine SplashPanel::FadeOut() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOutTweenGroup); }
