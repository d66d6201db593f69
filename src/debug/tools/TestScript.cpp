/*
 * Plays the tween group of each listed screen size that is at least as large as the current screen
 * in both dimensions.
 */
#include "debug/tools/TestScript.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "engine/ui/Screen.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateTweenTestPanel, TweenTestPanel, "Tools/TweenTestPanel", BaseWidth)

void TweenTestPanel::Created() { testScript->scaleTweens = {{{1280, 720}, 1}, {{1920, 1080}, 2}}; }

void TestScript::Started() {
  if (DeviceLogic::IsMobileBuild()) return;
  const int width = Screen::Width(), height = Screen::Height();
  for (const auto& [scale, tweenNumber] : scaleTweens) {
    DebugUtils::LogError(
        Format("width = {0}, height = {1}, ScaleWidth = {2}, ScaleHeight = {3}", {width, height, scale.x, scale.y}));
    // With the panel's two entries, a 1600 x 900 screen plays only group 2, while 1280 x 720 fits
    // both and plays groups 1 and 2.
    const bool isMeant = scale.x >= float(width) && scale.y >= float(height);
    if (isMeant) PlayTweenHelper::PlayTweenGroup(playTween, tweenNumber, false);
  }
}
