#include "ui/device/ScreenSize.h"

#include "engine/ui/Screen.h"
#include "options/OptionsLogic.h"

bool ScreenSize::HasChanged() {
  const bool isWider = std::exchange(lastWidth, Screen::Width()) != lastWidth;
  const bool isHigher = std::exchange(lastHeight, Screen::Height()) != lastHeight;
  return isWider || isHigher;
}
void ScreenSize::Update() {
  if (HasChanged()) OptionsLogic::OnScreenResolutionChange->Raise();
}
