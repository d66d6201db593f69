#include "engine/draw/UiShapes.h"

#include <optional>

#include "engine/draw/PixelAreas.h"
#include "engine/draw/Texture.h"

Rect UiShape::Area() const {
  const float margin = kind == Glyph ? 0 : blur > 0 ? blur * 1.5f + 1 : 1;
  const Vector2 reach = glm::abs(right) * (half.x + margin) + glm::abs(up) * (half.y + margin);
  return {center - reach, center + reach};
}

// Joins close areas, such as the letters of a line, but not the lines of a list.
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

// A shape can be drawn anywhere after the last batch that it overlaps, so it joins the first matching batch there. If
// there is none, it starts one as early as possible, where more of the later shapes can join.
void UiShapes::Add(const UiShape& shape, UiKind kind, const Ref<Texture>& picture, const Ref<Material>& material) {
  constexpr std::size_t reach = 64;
  const Rect area = shape.Area();
  const auto isAlike = [&](const UiBatch& batch) {
    return batch.kind == kind && batch.picture == picture && batch.material == material;
  };
  std::optional<std::size_t> like;
  std::size_t place = batches.size();
  for (const std::size_t first = place - std::min(place, reach); place > first; --place) {
    const UiBatch& below = batches[place - 1];
    if (isAlike(below)) like = place - 1;
    if (below.Overlaps(area)) break;
  }
  if (like) {
    place = *like;
  } else {
    batches.insert(batches.begin() + std::ptrdiff_t(place),
                   {.kind = kind, .picture = picture, .material = material, .hasPicture = bool(picture)});
    for (std::uint16_t& batch : batchOf) batch += batch >= place;
  }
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

bool UiShapes::HaveDynamicContent() const {
  return std::ranges::any_of(batches, [](const UiBatch& batch) {
    return batch.material || (batch.hasPicture && (!batch.picture || !batch.picture->IsSettled()));
  });
}
