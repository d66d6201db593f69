/*
 * Checks the geometry of the aiming aids by plain arithmetic: where a line of sight puts the aim,
 * the meshes of the arc and the putt strip, and the grid with its moving dots. Flat ground built
 * in memory serves the aim rules and the putt strip, so the expected points can be worked out by
 * hand. The grid takes its heights from a function instead, and its dots move as the test steps
 * the world.
 */
#include <gtest/gtest.h>

#include "core/util/MathHelper.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Texture.h"
#include "engine/object/World.h"
#include "engine/scene/Materials.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/aimer/AimLines.h"
#include "play/aim/aimer/AimRules.h"
#include "play/world/terrain/Terrain.h"

namespace {
// 100 feet along x and 1600 along -z, all 10 feet high, and without a green.
Terrain Plateau() {
  // With 255 feet for the full range of a byte, one unit in the data is one foot.
  const HoleDef::LayerDef layer{.feetPerPixel = 1, .heightInFeet = 255};
  std::string rows;
  // Only the first byte of a row is set, yet the whole row is 10 feet high, because a byte holds
  // the difference from its left neighbour.
  for (int y = 0; y < 1600; ++y) rows += char(10) + std::string(99, 0);
  // The size comes first, low byte before high byte: 100 columns, and 64 + 6 * 256 = 1600 rows. It
  // must change together with the loop above.
  return Terrain::Load(layer, TerrainData::Load(layer, std::string{100, 0, 64, 6} + Deflate(rows)), layer, {});
}
}  // namespace

TEST(AimRules, TheAimStaysOnTheGroundAndWithinReach) {
  const Terrain terrain = Plateau();
  const Vector3 ball{50, 10, -20}, eye{50, 60, -10};
  const auto aimAt = [&](const Vector3& target, float minDistance) {
    return AimRules::FindAimPoint(terrain, {eye, glm::normalize(target - eye)}, ball, minDistance).value();
  };
  EXPECT_LT(glm::distance(aimAt({60, 10, -120}, 0), Vector3(60, 10, -120)), 1.5f);
  // The target is 1500 feet from the ball, but the aim stops at 1200 in the same direction: -20 -
  // 1200 = -1220.
  EXPECT_LT(glm::distance(aimAt({50, 10, -1520}, 0), Vector3(50, 10, -1220)), 0.01f);
  // A target only 10 feet away is pushed out to 60 feet, from -20 to -80.
  EXPECT_LT(glm::distance(aimAt({50, 10, -30}, AimRules::minDistanceInVenue), Vector3(50, 10, -80)), 0.01f);
  // Both rays climb from the eye's 60 feet and so never meet the ground. They must still give an
  // aim on it, within reach.
  for (const Vector3& sky : {Vector3(50, 500, -400), Vector3(400, 70, -100)}) {
    const Vector3 aim = aimAt(sky, 0);
    EXPECT_EQ(aim.y, terrain.GetElevation(aim));
    EXPECT_LE(MathHelper::GetDistanceXZ(ball, aim), 1200.01f);
  }
}

TEST(AimLines, TheArcMeetsBothEndsAndRisesAnEighthOfItsPull) {
  EXPECT_FLOAT_EQ(AimLines::Pull(300), -600);
  const Vector3 start{0, 0, 0}, aim{0, 0, 900};
  const MeshData arc = AimLines::Arc(start, aim, -600, 0.3f);
  // 76 corners and 114 indices fit 19 separate quads, with four corners and two triangles each.
  ASSERT_EQ(arc.positions.size(), 76u);
  EXPECT_EQ(arc.parts.at(0).indices.size(), 114u);
  EXPECT_LT(glm::distance(arc.positions.front(), Vector3(-0.15f, 0, 0)), 1e-4f);
  EXPECT_LT(glm::distance(arc.positions.back(), Vector3(0.15f, 0, 900)), 1e-4f);
  // A parabola with a constant pull rises an eighth of it at the middle: 600 / 8 = 75.
  EXPECT_NEAR(std::ranges::max(arc.positions, {}, [](const Vector3& point) { return point.y; }).y, 75, 0.3);
  // An arc without length has no direction to normalize. NaN would differ from zero and fail here.
  for (const Vector3& normal : AimLines::Arc(aim, aim, 0, 0.3f).normals) EXPECT_EQ(normal, Vector3(0));

  const Vector3 turned = AimLines::TurnStartToCamera(start, aim, {300, 80, 900}, 0.5f);
  // Seen from the aim, the start lies along -z and the camera along +x, leaving out its height.
  // Half of that turn is 45 degrees, and the distance of 900 stays.
  EXPECT_LT(glm::distance(turned, aim + 900 * std::sqrt(0.5f) * Vector3(1, 0, -1)), 0.01f);
}

TEST(AimLines, ThePuttStripHasASampleEveryTwoFeetAndFadesOffTheGreen) {
  const World world;
  const Terrain terrain = Plateau();
  const Ref<Texture> gradient = Materials::LoadTexture("gradient #0000FF #FF0000");
  const Vector3 ball{50, 9, -20};
  // With two vertices per sample, a single foot still gets both its ends, and the seven feet below
  // get four samples.
  EXPECT_EQ(AimLines::PuttStrip(terrain, ball, {50, 10, -21}, gradient, 0.5f).positions.size(), 4u);
  const MeshData strip = AimLines::PuttStrip(terrain, ball, {50, 10, -27}, gradient, 0.5f);
  ASSERT_EQ(strip.positions.size(), 8u);
  EXPECT_EQ(strip.positions.back(), Vector3(50, 10, -27));
  EXPECT_GT(strip.colors.back().r, 0.95f);
  EXPECT_NEAR(strip.colors.back().a, 0.6f, 0.01f);
  EXPECT_EQ(AimLines::PuttStrip(terrain, ball, {50, 10, -27}, nullptr, 0).colors.back(), colors::None);
}

TEST(AimGrid, FollowsTheGroundAndItsDotsMoveDownhill) {
  World world;
  const auto grid = WorldTemplate::Open<AimGrid>("RenderObjects/AimGrid", nullptr);
  grid->gameObject->SetActive(true);
  grid->gameObject->transform.SetPosition({100, 7, 0});
  const auto pin = GameObject::Create("Pin");
  pin->transform.SetPosition({0, 3, 0});
  grid->relativeObject = pin;
  grid->heightFunc = [](const Vector3& point) { return point.x / 20; };
  grid->pipPace = {.speed = 4};
  grid->SetGridRect({{-5, -4}, {5, 4}}, 2, {1, 0});
  grid->UpdateMesh();

  const MeshData& mesh = grid->gameObject->Find<MeshRenderer>()->mesh->Data();
  ASSERT_EQ(mesh.positions.size(), 6u * 5);
  EXPECT_EQ(mesh.parts.at(0).indices.size(), 2u * (4 * 6 + 5 * 5));
  // The height depends on x alone, so neither the grid's own height of 7 nor the pin's 3 may show
  // in the result.
  for (const Vector3& corner : mesh.positions) {
    const Vector3 place = grid->gameObject->transform.TransformPoint(corner);
    EXPECT_NEAR(place.y, place.x / 20, 1e-4);
  }
  // Vertex 1 lies on the border, where the lines fade out. Vertex 7 is the second in the second
  // row of six, inside the grid.
  EXPECT_EQ(mesh.colors[1].a, 0);
  EXPECT_EQ(mesh.colors[7].a, 1);

  ASSERT_EQ(grid->Pips().size(), 3u * 3);
  world.Step(0.25);
  // The ground rises 2 / 20 = 0.1 over a cell along x, so in a quarter of a second the dot slips
  // back from 0.5 to 0.45.
  EXPECT_NEAR(grid->Pips()[0].t, 0.5 - 0.25 * 0.1 * 4 / 2, 1e-4);
  grid->SetPipDirection(AimGrid::PipDirection::UpDown);
  ASSERT_EQ(grid->Pips().size(), 4u * 2);
  world.Step(0.25);
  // Along the other axis the ground is level, so the dots stay in the middle.
  EXPECT_EQ(grid->Pips()[0].t, 0.5f);

  // A cell without size and a rectangle turned inside out give an empty grid, and a huge one stops
  // at the limit. The step afterwards also moves the dots of such grids.
  for (const auto& [area, cell, cells] : {std::tuple(Rect{{-5, -5}, {5, 5}}, 0.0f, 0),
                                          {Rect{{5, 5}, {-5, -5}}, 2.0f, 0},
                                          {Rect{{0, 0}, {1e5f, 3}}, 1.0f, GridExtent::maxCells}}) {
    grid->SetGridRect(area, cell, {0, 0});
    grid->UpdateMesh();
    world.Step();
    EXPECT_EQ(grid->Extent().dx, cells);
  }
}
