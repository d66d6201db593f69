#include "avatar/PictureAtlas.h"

#include <algorithm>
#include <numeric>

PictureAtlas::PictureAtlas(const std::vector<Picture>& pictures, int side) : side(side) {
  for (float scale = 1; !Arrange(pictures, scale);) scale *= 0.9f;
}

// In rows, the highest pictures first.
bool PictureAtlas::Arrange(const std::vector<Picture>& pictures, float scale) {
  boxes.assign(pictures.size(), {});
  std::vector<std::size_t> order(pictures.size());
  std::iota(order.begin(), order.end(), 0U);
  std::ranges::sort(order, std::greater(), [&](std::size_t i) { return pictures[i].Height(); });
  int x = 0, y = 0, rowHeight = 0;
  for (const std::size_t i : order) {
    Box& box = boxes[i];
    box.width = std::max(1, int(float(pictures[i].Width()) * scale));
    box.height = std::max(1, int(float(pictures[i].Height()) * scale));
    if (x + box.width > side) {
      x = 0;
      y += std::exchange(rowHeight, 0);
    }
    if (box.width > side || y + box.height > side) return false;
    box.x = x;
    box.y = y;
    x += box.width;
    rowHeight = std::max(rowHeight, box.height);
  }
  return true;
}

Rect PictureAtlas::PlaceOf(std::size_t index) const {
  const Box& box = boxes[index];
  const Vector2 corner(float(box.x), float(side - box.y - box.height));
  return Rect::FromSize(corner / float(side), Vector2(float(box.width), float(box.height)) / float(side));
}

Picture PictureAtlas::Paint(const std::vector<Picture>& pictures) const {
  Picture whole(side, side);
  for (std::size_t i = 0; i < pictures.size(); ++i) {
    const Box& box = boxes[i];
    const Picture part = pictures[i].Resampled(box.width, box.height);
    for (int row = 0; row < box.height; ++row) {
      std::copy_n(part.Data() + row * box.width, box.width, whole.Data() + (box.y + row) * side + box.x);
    }
  }
  return whole;
}
