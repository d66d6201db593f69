#include "engine/ui/Screen.h"

#include "engine/object/ProcessWide.h"

namespace {
struct Size {
  int width = 1334, height = 750;
};
ProcessWide<Size> size;
}  // namespace

int Screen::Width() { return size->width; }
int Screen::Height() { return size->height; }
void Screen::SetSize(int width, int height) { *size = {std::max(width, 1), std::max(height, 1)}; }
