/*
 * Builds a model of the green as a block cut out of the terrain: a coloured surface, four walls
 * and a strip of grass around the top. SetGridRect fixes the grid and rebuilds all the meshes, for
 * which the terrain must already be set. The walls and the strip take their points from the
 * finished surface, so they meet it without gaps. The model also owns the balls that show the
 * slope: they are created at rest, and ResetBall drops them again and again.
 */
#include "play/aim/green/PuttGreen.h"

#include "core/logging/DebugUtils.h"
#include "engine/draw/Material.h"
#include "engine/draw/Texture.h"
#include "engine/object/Waits.h"
#include "engine/scene/Shapes.h"
#include "engine/ui/templates/Template.h"
#include "play/world/terrain/Terrain.h"
#include "ui/tweens/TweenMaterial.h"

static constexpr float greenSurfaceDrop = 0.1f;  // below the terrain, so that it covers nothing on the ground

// Two corners for each point, joined to the two of the next.
static MeshData::Part StripTriangles(std::size_t points) {
  MeshData::Part part;
  // Three points have six corners and give two quads, starting at corners 0 and 2. Fewer than two
  // points give no triangles.
  for (std::uint32_t first = 0; first + 2 < 2 * points; first += 2) {
    for (const std::uint32_t corner : {0, 1, 3, 3, 2, 0}) part.indices.push_back(first + corner);
  }
  return part;
}

void PuttGreen::Created() {
  for (std::size_t i = 0; i < groundObjects.size(); ++i) {
    groundObjects[i] = Instantiate(groundPrefab, gameObject);
    groundObjects[i]->gameObject->name = "PuttGroundMesh" + std::to_string(i);
  }
  outLineObject = Instantiate(grassPrefab, gameObject);
  outLineObject->gameObject->name = "PuttOutlineMesh";
}

void PuttGreen::SetGridRect(const Rect& rect, float cellSize, const Vector2& offset) {
  // Only warns; the values are taken over all the same.
  if (rect.Width() < 0 || rect.Height() < 0) DebugUtils::LogWarning("PuttGreen: malformed rect passed to SetGridRect");
  gridSize = cellSize;
  gridOffset = offset;
  extent = GridExtent::Of(rect, cellSize, offset);
  CreateMesh();
}

Vector2 PuttGreen::GridPoint(int ix, int iy) const {
  // Turns grid indices, which start at 0, into the object's own x and z. With minX -3, a cell size
  // of 2 and an offset of 0.5, index 1 lies at 0.5 + (1 - 3) * 2 = -3.5.
  return gridOffset + Vector2(ix + extent.minX, iy + extent.minY) * gridSize;
}

std::optional<float> PuttGreen::SurfaceAt(const Vector3& point) const {
  const Vector3 local = gameObject->transform.InverseTransformPoint(point);
  const Rect area{GridPoint(0, 0), GridPoint(extent.dx, extent.dy)};
  // The grid is tested in the object's own coordinates, the terrain is asked in world coordinates.
  // The empty result beyond the edge is what lets balls fall off the model.
  if (!terrain || !area.Contains({local.x, local.z})) return {};
  return terrain->GetSmoothElevation(point) - greenSurfaceDrop;
}

Color PuttGreen::GetColor(float steepness) const { return SampleGradient(**heightGradient, steepness); }

// The colour for the steepness, darker with the distance from the green.
Color PuttGreen::ShadeAt(const Vector3& point) const {
  constexpr float reach = 10;
  // Gives 1 on the green, 0.5 at a distance of 5 and black at 10.
  const float light = 1 - terrain->GetDistanceToGreen(point, reach) / reach;
  return GetColor(terrain->GetSteepness(point, 7, 1)) * Color{light, light, light, 1};
}

void PuttGreen::CreateMesh() {
  // Less than one cell leaves nothing to draw, and UpdateMesh would divide by zero. The balls hang
  // below this object too, so their renderers are left out of the clearing.
  if (extent.dx < 1 || extent.dy < 1) {
    for (MeshRenderer* renderer : gameObject->FindAllInChildren<MeshRenderer>(GameObject::Search::All)) {
      if (!renderer->gameObject->FindInParents<GreenViewBallController>()) renderer->mesh->Change() = {};
    }
    return;
  }
  // Must run before the borders are taken, since Border reads the positions it writes.
  UpdateMesh();
  const Vector2 repeats = Vector2(extent.dx, extent.dy) * *uvMainTextureFactor;
  surface->materials.front()->SetTextureScale("_MainTex", repeats);
  surface->materials.front()->SetTextureScale("_Detail", repeats * *uvDetailTextureFactor);

  // The four sides, each running clockwise around the block.
  const std::array sides{Border(0, 0, 0, 1), Border(extent.dx, extent.dy, 0, -1), Border(extent.dx, 0, -1, 0),
                         Border(0, extent.dy, 1, 0)};
  const auto& [left, right, front, back] = sides;
  float lowest = left.front().y;
  // The lowest point of all four sides sets a common floor, so the block stands level: with -1.2
  // as the lowest, every wall ends at -6.2.
  for (const Points& side : sides) lowest = std::min(lowest, std::ranges::min(side, {}, &Vector3::y).y);
  for (std::size_t i = 0; i < sides.size(); ++i) UpdateGroundMesh(i, sides[i], lowest - 5);

  const float width = grassSizeOffset;
  std::vector<Edge> outline;
  // Not the order of `sides`: here each side begins where the one before ends, so the strip runs
  // around in one piece. A corner shared by two sides appears twice, once with each outward
  // direction.
  for (const auto& [side, outward] : {std::pair(&left, Vector3(-width, 0, 0)),
                                      {&back, {0, 0, width}},
                                      {&right, {width, 0, 0}},
                                      {&front, {0, 0, -width}}}) {
    for (const Vector3& point : *side) outline.push_back({point, outward});
  }
  // The first corner gets a diagonal offset and is repeated at the end, which closes the ring.
  outline.front().offset = {-width / 2, 0, -width / 2};
  outline.push_back(outline.front());
  UpdateOutlineMesh(outline);
}

void PuttGreen::UpdateMesh() {
  const float ownHeight = gameObject->transform.Position().y;
  MeshData& mesh = surface->mesh->Change() = {};
  for (int iy = 0; iy <= extent.dy; ++iy) {
    for (int ix = 0; ix <= extent.dx; ++ix) {
      Vector2 place = GridPoint(ix, iy);
      // The remainders are 0 only at the first and last index, so this picks the four corners.
      // With a cell size of 2, the corner at index 0, 0 moves by 1 inward on both axes.
      const bool isCorner = ix % extent.dx == 0 && iy % extent.dy == 0;
      if (isCorner) place += Vector2(ix == 0 ? 1 : -1, iy == 0 ? 1 : -1) * (gridSize / 2);  // bevelled
      const Vector3 point = ToWorld(place);
      // The terrain's height is in world coordinates, so the object's own is taken off: 12 on the
      // terrain and 10 for the object give 2 - 0.1 = 1.9.
      mesh.positions.emplace_back(place.x, terrain->GetElevation(point) - ownHeight - greenSurfaceDrop, place.y);
      mesh.coordinates.push_back(Vector2(ix, iy) / Vector2(extent.dx, extent.dy));
      mesh.colors.push_back(ShadeAt(point));
    }
  }
  mesh.parts = {Shapes::GridTriangles(extent.dx, extent.dy)};
  mesh.ComputeNormals();
}

// Returns the surface's corners from one corner to the edge of the grid.
PuttGreen::Points PuttGreen::Border(int ix, int iy, int stepX, int stepY) const {
  Points points;
  // Ends when the walk leaves the grid, so one of the steps must not be 0.
  for (; ix >= 0 && iy >= 0 && ix <= extent.dx && iy <= extent.dy; ix += stepX, iy += stepY) {
    points.push_back(surface->mesh->Data().positions[std::size_t(extent.GetVertexIndex(ix, iy))]);
  }
  return points;
}

void PuttGreen::UpdateGroundMesh(std::size_t index, const Points& points, float lowestPoint) {
  const auto corners = float(extent.VertexCount());
  MeshData& mesh = groundObjects[index]->mesh->Change() = {};
  for (const Vector3& point : points) {
    const auto before = float(mesh.positions.size());
    // Top first, then bottom: StripTriangles relies on such pairs.
    mesh.positions.insert(mesh.positions.end(), {point, {point.x, lowestPoint, point.z}});
    mesh.coordinates.insert(mesh.coordinates.end(), {{before / corners, 0}, {(before + 1) / corners, 1}});
  }
  mesh.parts = {StripTriangles(points.size())};
  mesh.ComputeNormals();
  groundObjects[index]->materials.front()->SetTextureScale("_MainTex", {points.size(), -1});
}

void PuttGreen::UpdateOutlineMesh(const std::vector<Edge>& edges) {
  MeshData& mesh = outLineObject->mesh->Change() = {};
  for (std::size_t i = 0; i < edges.size(); ++i) {
    const auto& [pos, offset] = edges[i];
    mesh.positions.insert(mesh.positions.end(), {pos, pos + offset});
    // The texture runs forwards and backwards in turn, so neighbouring pieces match. The ring has
    // 2 * dx + 2 * dy + 5 edges, an odd number, so the last one gets 0 like the first and the seam
    // matches too.
    mesh.coordinates.insert(mesh.coordinates.end(), {{i % 2, 0}, {i % 2, 1}});
    mesh.colors.insert(mesh.colors.end(), 2, ShadeAt(gameObject->transform.TransformPoint(pos)).WithAlpha(1));
  }
  mesh.parts = {StripTriangles(edges.size())};
  mesh.ComputeNormals();
  const Vector2 repeats(uvMainTextureFactor * float(extent.dx) / 2, 1);
  outLineObject->materials.front()->SetTextureScale("_MainTex", repeats);
  outLineObject->materials.front()->SetTextureScale("_Detail", repeats);
}

void PuttGreen::FadeIn() { FadeTo(groundColor, undergroundColor); }
void PuttGreen::FadeOut() { FadeTo(colors::White.WithAlpha(0), colors::White.WithAlpha(0)); }

void PuttGreen::FadeTo(const Color& surfaceColor, const Color& soilColor) {
  constexpr float seconds = 0.25f;
  for (const auto& wall : groundObjects) TweenMaterialColor::Begin(wall->gameObject, seconds, soilColor);
  TweenMaterialColor::Begin(surface->gameObject, seconds, surfaceColor);
  TweenMaterialColor::Begin(outLineObject->gameObject, seconds, surfaceColor);
}

void PuttGreen::SetVisible(bool visible) {
  surface->SetEnabled(visible);
  SetEnabled(visible);
}

void PuttGreen::UpdateDropBalls() {
  constexpr float dropHeight = 2;
  // Larger grids get a ball at every third point, smaller ones at every second. A grid of 6 by 6
  // uses indices 1 and 4 each way, which makes four balls; the outer edge stays free.
  const int step = extent.dx >= 6 && extent.dy >= 6 ? 3 : 2;
  for (int ix = 1; ix < extent.dx; ix += step) {
    for (int iy = 1; iy < extent.dy; iy += step) {
      CreateBall(terrain->GetGroundPoint(ToWorld(GridPoint(ix, iy))) + Vector3(0, dropHeight, 0));
    }
  }
}

void PuttGreen::CreateBall(const Vector3& position, const Vector3& force) {
  auto* ball = PartOf<GreenViewBallController>(Instantiate(greenViewBallPrefab, gameObject));
  // Leaves the ball at rest in its starting position until RestartBalls frees it.
  ball->Init(this, position, force);
  greenViewBalls.emplace_back(ball);
}

void PuttGreen::CreateBalls(const Vector3& pin, const Vector3& player) {
  // Going through the angle gives a direction of length 1 even if the player stands at the pin:
  // atan2(0, 0) is 0, where dividing by the distance would fail.
  const float heading = std::atan2(player.x - pin.x, player.z - pin.z);
  const Vector3 toPlayer(std::sin(heading), 0, std::cos(heading)), across(toPlayer.z, 0, -toPlayer.x);
  // Five balls in a row across the line to the player, 3 apart, with a slight steady pull towards
  // the player.
  for (const float aside : {0, 3, -3, 6, -6}) CreateBall(pin + across * aside + Vector3(0, 0.2f, 0), toPlayer * 0.25f);
}

Routine PuttGreen::ResetBall() {
  ResetBalls();
  // Has no end of its own, so whoever starts the routine has to stop it.
  while (true) {
    RestartBalls();
    co_await Seconds(15);
    ResetBalls();
    // Lets a frame pass with the balls at their start and the trails off before the next drop.
    co_await EndOfFrame();
  }
}

void PuttGreen::ResetBalls() {
  for (const auto& ball : greenViewBalls) ball->StopPhysics();
}
void PuttGreen::RestartBalls() {
  for (const auto& ball : greenViewBalls) ball->ResetPosition();
}

void PuttGreen::Clear() {
  // The list is emptied before the first ball is destroyed, so it never holds a destroyed one.
  for (const auto& ball : std::exchange(greenViewBalls, {})) ball->gameObject->Destroy();
}
