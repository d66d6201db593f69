#pragma once

// The size of what is drawn into, in pixels. The program keeps it up to date; tests set it.
namespace Screen {
int Width();
int Height();
void SetSize(int width, int height);
}  // namespace Screen
