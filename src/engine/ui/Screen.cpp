/*
 * Takes the picture's size from the graphics if they exist, otherwise from a stored size.
 */
#include "engine/ui/Screen.h"

#include "engine/draw/Graphics.h"
#include "engine/object/ProcessWide.h"

namespace {
struct Size {
  int width = 1334, height = 750;
};
ProcessWide<Size> size;
}  // namespace

int Screen::Width() { return Graphics::Exists() ? Graphics::Now().Width() : size->width; }
int Screen::Height() { return Graphics::Exists() ? Graphics::Now().Height() : size->height; }
// At least 1 each way, because UiCamera divides by both.
void Screen::SetSize(int width, int height) { *size = {std::max(width, 1), std::max(height, 1)}; }
