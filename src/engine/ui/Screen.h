#pragma once

// The size of what is drawn into, in pixels. Without graphics it is what was set.
namespace Screen {
int Width();
int Height();
void SetSize(int width, int height);
}  // namespace Screen
