/*
 * Compares the sizes at each update and reports a difference once.
 */
#include "ui/device/ScreenSize.h"

void ScreenSize::Update() {
  const auto now = Now();
  if (std::exchange(last, now) != now) ScreenSize::onChange->Raise();
}
