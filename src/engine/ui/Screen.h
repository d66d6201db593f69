#pragma once

// The size of the picture in pixels. Without graphics, the size that was set.
namespace Screen {
int Width();
int Height();
void SetSize(int width, int height);
}  // namespace Screen
