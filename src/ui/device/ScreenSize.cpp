#include "ui/device/ScreenSize.h"

#include <utility>

#include "engine/ui/Screen.h"

bool ScreenSize::HasChanged() {
  const bool isWider = std::exchange(lastWidth, Screen::Width()) != lastWidth;
  const bool isHigher = std::exchange(lastHeight, Screen::Height()) != lastHeight;
  return isWider || isHigher;
}
