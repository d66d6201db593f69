#pragma once
#include <vector>

#include "engine/data/Enumeration.h"

// The monitor that shows the window, and the window's size. `Screen` has the size of the rendered picture.
namespace Display {
struct Size {
  int width = 0, height = 0;
  bool operator==(const Size&) const = default;
};
std::vector<Size> Modes();  // full-screen modes, largest first; empty without a display
Size Desktop();
Size Current();  // the window's size
bool IsFullScreen();
float DotsPerInch();  // 160 if unknown
// Returns false and changes nothing if the mode is refused. Full screen uses the desktop's resolution if the display
// has no mode of this size. Leaving full screen without a new size restores the window's earlier size.
bool Set(const Size& size, bool fullScreen);

// How the handset is held; only tests change this.
ENUM(Orientation, Portrait = 1, PortraitUpsideDown, LandscapeLeft, LandscapeRight)
Orientation CurrentOrientation();
void SetCurrentOrientation(Orientation now);
}  // namespace Display
