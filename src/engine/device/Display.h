#pragma once
#include <vector>

#include "engine/data/Enumeration.h"

// The screen that the window stands on, and the window's size. That of the picture in it is `Screen`'s.
namespace Display {
struct Size {
  int width = 0, height = 0;
  bool operator==(const Size&) const = default;
};
std::vector<Size> Modes();  // of full screen, the largest first; none without a display
Size Desktop();
Size Current();  // the window's
bool IsFullScreen();
float DotsPerInch();  // 160 where nothing is known
// False: refused, and everything stays as it was. Full screen has the desktop's own size where it can't have this one.
// A window that isn't to change its size when it leaves full screen has the one from before.
bool Set(const Size& size, bool fullScreen);

// Handsets are held one way or the other; here it changes only when a test says so.
ENUM(Orientation, Portrait = 1, PortraitUpsideDown, LandscapeLeft, LandscapeRight)
Orientation HeldAs();
void SetHeldAs(Orientation now);
}  // namespace Display
