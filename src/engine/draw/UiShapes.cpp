#include "engine/draw/UiShapes.h"

#include "engine/draw/PixelAreas.h"
#include "engine/draw/Texture.h"

Rect UiShape::Area() const {
  const float margin = kind == Glyph ? 0 : blur > 0 ? blur * 1.5f + 1 : 1;
  const Vector2 reach = glm::abs(right) * (half.x + margin) + glm::abs(up) * (half.y + margin);
  return {center - reach, center + reach};
}

// The letters of a line become one area, but not the lines of a list.
void UiBatch::AddArea(const Rect& area) {
  constexpr std::size_t most = 64;
  if (!areas.empty()) {
    const Rect joined = areas.back().Joined(area);
    if (areas.size() == most || CountPixels(joined) <= 1.5f * (CountPixels(areas.back()) + CountPixels(area))) {
      areas.back() = joined;
      return;
    }
  }
  areas.push_back(area);
}
bool UiBatch::Overlaps(const Rect& area) const {
  return std::ranges::any_of(areas, [&](const Rect& own) { return own.Overlaps(area); });
}

// A shape joins earlier ones of its like when nothing between them lies below it: that changes nothing to be seen.
void UiShapes::Add(const UiShape& shape, UiKind kind, const Ref<Texture>& picture, const Ref<Material>& material) {
  constexpr std::size_t reach = 16;
  const Rect area = shape.Area();
  std::size_t place = batches.size();
  for (std::size_t i = batches.size(); i > 0 && batches.size() - i < reach; --i) {
    const UiBatch& batch = batches[i - 1];
    if (batch.kind == kind && batch.picture == picture && batch.material == material) {
      place = i - 1;
      break;
    }
    if (batch.Overlaps(area)) break;
  }
  if (place == batches.size())
    batches.push_back({.kind = kind, .picture = picture, .material = material, .hasPicture = bool(picture)});
  UiBatch& batch = batches[place];
  batch.AddArea(area);
  ++batch.count;
  shapes.push_back(shape);
  batchOf.push_back(std::uint16_t(place));
}

Rect UiShapes::Area() const {
  Rect all;
  for (const UiBatch& batch : batches) {
    for (const Rect& area : batch.areas) all = all.IsEmpty() ? area : all.Joined(area);
  }
  return all;
}

bool UiShapes::ChangeByThemselves() const {
  return std::ranges::any_of(batches, [](const UiBatch& batch) {
    return batch.material || (batch.hasPicture && (!batch.picture || !batch.picture->IsSettled()));
  });
}
