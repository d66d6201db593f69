#include "play/aim/aimer/AimGrid.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "engine/draw/Texture.h"
#include "engine/object/Clock.h"
#include "engine/scene/Shapes.h"
#include "state/options/OptionsLogic.h"
#include "ui/tweens/TweenMaterial.h"

Vector3 AimGridPip::UpdatePip(std::span<const Vector3> vertices, const Pace& pace, float seconds) {
  if (std::max(index1, index2) >= vertices.size()) return {};
  const Vector3 &from = vertices[index1], &to = vertices[index2];
  const float fall = from.y - to.y;
  const float factor = std::abs(fall) <= pace.smallSlopeThreshold ? pace.smallSlopeSpeedFactor : 1;
  t = glm::fract(t + seconds * fall * pace.speed * factor);
  return glm::mix(from, to, t);
}

void AimGrid::Created() {
  lines = Ref<MeshRenderer>(PartOf<MeshRenderer>(gameObject));
  colorTween = gameObject->Add<TweenMaterialColor>();
  colorTween->useSharedMaterial = true;
  colorTween->from = dimColor;
  colorTween->to = brightColor;
  colorTween->duration = 0.4f;
  colorTween->SetEnabled(false);
  colorTween->ResetToBeginning();
}

void AimGrid::SetGridRect(const Rect& area, float cellSize, const Vector2& offset) {
  if (area.Width() < 0 || area.Height() < 0) DebugUtils::LogWarning("AimGrid: malformed rect passed to SetGridRect");
  extent = GridExtent::Of(area, cellSize, offset);
  for (const auto& material : lines->materials) material->SetVector("_Size", {extent.dx, extent.dy, 0, 0});
  gridSize = cellSize;
  gridOffset = offset;
  CreateMesh();
  CreatePips();
}

void AimGrid::CreateMesh() {
  const auto count = std::size_t(extent.VertexCount());
  lines->mesh->Change() = {
      .positions = std::vector<Vector3>(count), .colors = std::vector(count, colors::None), .parts = {CreateShape()}};
}

MeshData::Part AimGrid::CreateShape() const {
  MeshData::Part part{.kind = MeshData::Kind::Lines};
  for (int i = 0; i <= extent.dx; ++i) {
    for (int j = 0; j < extent.dy; ++j) part.indices.insert(part.indices.end(), {CornerAt(i, j), CornerAt(i, j + 1)});
  }
  for (int j = 0; j <= extent.dy; ++j) {
    for (int i = 0; i < extent.dx; ++i) part.indices.insert(part.indices.end(), {CornerAt(i, j), CornerAt(i + 1, j)});
  }
  return part;
}

void AimGrid::UpdateMesh() {
  if (lines->mesh->Data().positions.empty()) return;  // `SetGridRect` wasn't called yet
  const Transform& transform = gameObject->transform;
  const float ownHeight = transform.Position().y;
  const float referenceHeight = relativeObject ? relativeObject->transform.Position().y : ownHeight;

  MeshData& mesh = lines->mesh->Change();
  for (int j = 0; j <= extent.dy; ++j) {
    for (int i = 0; i <= extent.dx; ++i) {
      const Vector2 place = gridOffset + gridSize * Vector2(i + extent.minX, j + extent.minY);
      const float height = heightFunc ? heightFunc(transform.TransformPoint({place.x, 0, place.y})) : 0;
      const Color color = GetColor(height - referenceHeight);
      mesh.positions[CornerAt(i, j)] = {place.x, (height - ownHeight) / transform.LocalScale().y, place.y};
      mesh.colors[CornerAt(i, j)] = extent.IsBorder(i, j) ? color.WithAlpha(0) : color;
    }
  }
}

Color AimGrid::GetColor(float heightDifference) const {
  if (!*heightGradient) return colors::White;
  const float standard = heightRange == 0 ? 0 : (heightRange + heightDifference) / (2 * heightRange);
  const float classic = (heightRange * heightDifference + 1) / 2;
  return SampleGradient(**heightGradient, OptionsLogic::IsStandardGridMode() ? standard : classic);
}

void AimGrid::SetAlpha(float to) {
  alpha = to;
  for (const auto& material : lines->materials) material->SetFloat("_Alpha", alpha);
  for (const auto& material : pipRoot->materials) material->SetFloat("_Alpha", alpha);
  if ((alpha > 0) != IsEnabled()) SetVisible(alpha > 0);
}

void AimGrid::SetVisible(bool visible) {
  lines->SetEnabled(visible);
  SetEnabled(visible);
  pipRoot->gameObject->SetActive(visible && PipsVisible());
}

void AimGrid::BrightenGrid(bool bright) { colorTween->Play(bright); }

void AimGrid::SetPipDirection(PipDirection direction) {
  pipDirection = direction;
  CreatePips();
}

void AimGrid::SetPipsVisible(bool visible) {
  pipsVisible = visible;
  pipRoot->gameObject->SetActive(IsEnabled() && PipsVisible());
}

void AimGrid::MovePipsToCenter() {
  for (AimGridPip& pip : gridPips) pip.t = 0.5f;
}

// Only lines between inner corners get a dot, because the border fades. Each dot is a triangle on which the material
// draws it.
void AimGrid::CreatePips() {
  const int stepX = pipDirection == PipDirection::LeftRight ? 1 : 0, stepY = 1 - stepX;
  gridPips.clear();
  for (int j = 1; j + stepY < extent.dy; ++j) {
    for (int i = 1; i + stepX < extent.dx; ++i) gridPips.push_back({CornerAt(i, j), CornerAt(i + stepX, j + stepY)});
  }

  MeshData mesh{.positions = std::vector<Vector3>(3 * gridPips.size()), .parts = {{}}};
  for (std::uint32_t first = 0; first < mesh.positions.size(); first += 3) {
    mesh.coordinates.insert(mesh.coordinates.end(), {{-1, -1}, {3, -1}, {-1, 3}});
    mesh.parts[0].indices.insert(mesh.parts[0].indices.end(), {first, first + 2, first + 1});
  }
  pipRoot->mesh->Change() = std::move(mesh);
}

void AimGrid::LateUpdate() {
  if (!PipsVisible() || gridPips.empty()) return;
  AimGridPip::Pace pace = pipPace;
  if (!isPuttingGrid) pace.speed /= gridSize;
  const std::span<const Vector3> vertices = lines->mesh->Data().positions;
  auto corner = pipRoot->mesh->Change().positions.begin();
  for (AimGridPip& pip : gridPips) {
    corner = std::fill_n(corner, 3, pip.UpdatePip(vertices, pace, float(Clock::DeltaTime())));
  }
}

MeshData::Part AimGridWindows::CreateShape() const { return Shapes::GridTriangles(extent.dx, extent.dy); }

void AimGridWindows::UpdateMesh() {
  AimGrid::UpdateMesh();
  auto& coordinates = lines->mesh->Change().coordinates;
  coordinates.clear();
  for (int j = 0; j <= extent.dy; ++j) {
    for (int i = 0; i <= extent.dx; ++i) coordinates.emplace_back(i, j);
  }
}
