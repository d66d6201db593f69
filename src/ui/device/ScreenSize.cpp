#include "ui/device/ScreenSize.h"

#include "options/OptionsLogic.h"

void ScreenSize::Update() {
  const auto now = Now();
  if (std::exchange(last, now) != now) OptionsLogic::OnScreenResolutionChange->Raise();
}
