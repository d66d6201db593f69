#include "engine/scene/Shapes.h"

#include <numbers>

namespace Shapes {
namespace {
// A point of the outline that is rotated about the y axis, and the surface normal there.
struct OutlinePoint {
  Vector2 place, facing;
};

MeshData Turned(const std::vector<OutlinePoint>& fromTop, int sides) {
  MeshData mesh;
  for (const OutlinePoint& point : fromTop) {
    for (int side = 0; side <= sides; ++side) {
      const float share = float(side) / float(sides), turn = share * 2 * std::numbers::pi_v<float>;
      const Vector3 outward(std::sin(turn), 0, std::cos(turn)), up(0, 1, 0);
      mesh.positions.push_back(outward * point.place.x + up * point.place.y);
      mesh.normals.push_back(outward * point.facing.x + up * point.facing.y);
      mesh.coordinates.emplace_back(1 - share, 0.5f + 0.5f * point.place.y / fromTop.front().place.y);
    }
  }
  mesh.parts = {GridTriangles(sides, int(fromTop.size()) - 1)};
  return mesh;
}
}  // namespace

MeshData::Part GridTriangles(int columns, int rows) {
  MeshData::Part part;
  part.indices.reserve(std::size_t(columns) * std::size_t(rows) * 6);
  const auto inRow = std::uint32_t(columns + 1);
  for (std::uint32_t row = 0; row < std::uint32_t(rows); ++row) {
    for (std::uint32_t column = 0; column < std::uint32_t(columns); ++column) {
      const std::uint32_t first = row * inRow + column, above = first + inRow;
      for (const std::uint32_t corner : {first, above, first + 1, first + 1, above, above + 1}) {
        part.indices.push_back(corner);
      }
    }
  }
  return part;
}

MeshData ScreenQuad() {
  return {.positions = {{0, 0, 0}, {0, 1, 0}, {1, 1, 0}, {1, 0, 0}},
          .normals = std::vector(4, Vector3(0, 0, -1)),
          .coordinates = {{0, 0}, {0, 1}, {1, 1}, {1, 0}},
          .parts = {{.indices = {0, 1, 2, 2, 3, 0}}}};
}

MeshData Quad() {
  MeshData mesh = ScreenQuad();
  for (Vector3& position : mesh.positions) position -= Vector3(0.5f, 0.5f, 0);
  return mesh;
}

MeshData Ground() {
  MeshData mesh = Quad();
  for (Vector3& position : mesh.positions) position = {position.x, 0, position.y};
  mesh.normals.assign(4, {0, 1, 0});
  return mesh;
}

MeshData Sphere() {
  constexpr int rings = 10;
  std::vector<OutlinePoint> outline;
  for (int ring = 0; ring <= rings; ++ring) {
    const float turn = float(ring) / rings * std::numbers::pi_v<float>;
    const Vector2 facing(std::sin(turn), std::cos(turn));
    outline.push_back({facing * 0.5f, facing});
  }
  return Turned(outline, 16);
}

MeshData Cylinder() {
  const Vector2 up(0, 1), outward(1, 0);
  return Turned(
      {{{0, 1}, up}, {{0.5f, 1}, up}, {{0.5f, 1}, outward}, {{0.5f, -1}, outward}, {{0.5f, -1}, -up}, {{0, -1}, -up}},
      40);
}

std::optional<MeshData> Find(std::string_view name) {
  static constexpr std::pair<std::string_view, MeshData (*)()> shapes[] = {
      {"quad", Quad}, {"screenQuad", ScreenQuad}, {"ground", Ground}, {"sphere", Sphere}, {"cylinder", Cylinder}};
  for (const auto& [known, make] : shapes) {
    if (known == name) return make();
  }
  return {};
}
}  // namespace Shapes
