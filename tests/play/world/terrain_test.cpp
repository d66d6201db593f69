/*
 * Checks how terrain heights are decoded, combined and queried, and the geometry that rests on
 * them. Small height files are built in memory from a four-byte header and a deflated string of
 * differences, so expected heights can be worked out by hand. The Ramp helper turns such a file
 * into a plane that the slope, ray, green and shadow tests share. The remaining tests parse hole
 * definitions from XML, intersect lines with circles and smooth a small mesh.
 */
#include "play/world/terrain/Terrain.h"

#include <gtest/gtest.h>

#include "engine/data/XmlFields.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Camera.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Picture.h"
#include "engine/object/World.h"
#include "engine/scene/WorldTemplate.h"
#include "play/world/terrain/ApplySmoothFilter.h"
#include "play/world/terrain/GeometryHelper.h"
#include "play/world/terrain/TerrainMesh.h"

namespace {
const HoleDef::LayerDef footLayer{.feetPerPixel = 1, .heightInFeet = 255};

// Width and height take two bytes each, low byte first: 8192 becomes 0 and 32. The payload holds
// the change from pixel to pixel and may be shorter than the map.
std::string TerrainFileOf(int width, int height, const std::string& differences) {
  return std::string{char(width), char(width >> 8), char(height), char(height >> 8)} + Deflate(differences);
}

// 40 x 40 feet, 10 high at x = 0 and a foot higher with each foot along x.
Terrain Ramp(std::optional<GreenTerrainData> green = {}) {
  std::string rows;
  // Each row starts again from an absolute height, so the 10 has to lead all 40 rows. The 39 ones
  // then give 11, 12 and so on up to 49.
  for (int y = 0; y < 40; ++y) rows += char(10) + std::string(39, 1);
  return Terrain::Load(footLayer, TerrainData::Load(footLayer, TerrainFileOf(40, 40, rows)), footLayer, green);
}

std::string RefusalOf(const std::string& file) try {
  TerrainData::Load(footLayer, file);
  return {};
} catch (const TerrainDataException& error) {
  return error.what();
}
}  // namespace

TEST(Terrain, DecodesRowsIndependentlyAndMarksMissingRows) {
  // Differences add up modulo 256: 10, then 15, then 15 + 251 = 266, which wraps to 10. The second
  // row has just its 7, which carries on to the row's end; the third has no bytes and reads -1.
  const std::string file = TerrainFileOf(3, 3, {10, 5, char(251), 7});
  const TerrainData data = TerrainData::Load(footLayer, file);
  // Coordinates are cut towards zero, so -0.5 still hits column 0 while -1 is outside. NAN and
  // 1e30 need a check before the conversion to an index, which is undefined for them.
  for (const auto& [x, y, height] : std::vector<std::array<float, 3>>{{0, 0, 10},
                                                                      {1, 0, 15},
                                                                      {2.9f, 0, 10},
                                                                      {0, 1, 7},
                                                                      {2, 1, 7},
                                                                      {0, 2, -1},
                                                                      {-0.5f, 0, 10},
                                                                      {-1, 0, -1},
                                                                      {3, 0, -1},
                                                                      {NAN, 0, -1},
                                                                      {0, 1e30f, -1}}) {
    EXPECT_EQ(data.Sample(x, y), height) << x << " " << y;
  }
  EXPECT_EQ(TerrainData::Load({.excludeZero = true, .heightInFeet = 254}, file).Sample(0, 0), 9);
  EXPECT_EQ(TerrainData::Load(footLayer, TerrainFileOf(1, 1, {4, 5, 6})).Sample(0, 0), 4);  // the rest isn't read
}

TEST(Terrain, DamagedFilesAndLayersAreRefused) {
  const std::string sound = TerrainFileOf(4, 4, "0123456789abcdef");
  EXPECT_EQ(RefusalOf("abc"), "incomplete header");
  // The stream is valid but empty, so the 33,562,624 pixels promised by the header have to cause
  // the refusal.
  EXPECT_EQ(RefusalOf(TerrainFileOf(8192, 4097, "")), "terrain data is too large");
  EXPECT_EQ(RefusalOf(sound.substr(0, 4) + "no stream"), "error decompressing data");
  // A stream cut short is an error, unlike a complete one that merely holds too few rows.
  EXPECT_EQ(RefusalOf(sound.substr(0, 12)), "error decompressing data");
  EXPECT_THROW(Terrain::CheckLayers(footLayer, {.feetPerPixel = 1.01f}), TerrainDataException);
  EXPECT_THROW(Terrain::CheckLayers({}, {}), TerrainDataException);
}

TEST(Terrain, GreenHeightsOverrideTheTerrainWherePresent) {
  // Height is the green byte x 256 + blue, here 256 + 2 = 258 feet; red plays no part. Where both
  // are zero the ramp shows through: 10 + 21 = 31.
  Picture image(4, 40, Color::FromBytes(99, 1, 2));
  image.Set(1, 3, Color::FromBytes(99, 0, 0));
  const Terrain terrain =
      Ramp(GreenTerrainData::Load({.heightInFeet = 65535, .greenXPos = 20, .greenWidth = 4, .greenHeight = 40}, image));
  EXPECT_EQ(terrain.GetElevation(Vector3(21.5f, 0, -2.5f)), 258);
  EXPECT_EQ(terrain.GetElevation(Vector3(21.5f, 0, -3.5f)), 31);
  // Off the map the elevation is 0, not the -1 that sampling the raw data gives.
  EXPECT_EQ(terrain.GetElevation(Vector3(21.5f, 0, 3.5f)), 0);
  EXPECT_EQ(terrain.GetDistanceToGreen({22, 0, -20}, 30), 0);
  EXPECT_EQ(terrain.GetDistanceToGreen({10.5f, 0, -20}, 30), 10);
  // The green is further away than the 6.5 allowed, so the limit itself comes back.
  EXPECT_EQ(terrain.GetDistanceToGreen({10.5f, 0, -20}, 6.5f), 6.5f);
}

TEST(Terrain, ComputesSlopesAndRayIntersections) {
  const Terrain terrain = Ramp();
  // The ramp climbs at 45 degrees, whose sine is 1 / sqrt(2). Beyond the map the ground is level,
  // hence the 0 below.
  EXPECT_FLOAT_EQ(terrain.GetSteepness({20, 0, -20}, 0.5f, 1), 1 / std::sqrt(2.0f));
  EXPECT_EQ(terrain.GetSteepness({-20, 0, -20}, 1, 1), 0);
  EXPECT_LT(terrain.GetDirection({20.5f, 30, -20}, 4).x, -3.5f);

  struct Case {
    Ray ray;
    float reach;
    std::optional<Vector3> hit;
  };
  // The level ray at 25.5 meets the ramp where 10 + x = 25.5, so at x = 15.5. That is 25.5 feet
  // from its start, within a reach of 100 but not of 20. At a height of 60 it passes over the
  // highest point, 49.
  for (const auto& [ray, reach, hit] :
       std::vector<Case>{{{{-10, 25.5f, -5}, {1, 0, 0}}, 100, Vector3(15.5f, 25.5f, -5)},  // between two pixels
                         {{{-10, 25.5f, -5}, {1, 0, 0}}, 20, {}},
                         {{{-10, 25.5f, -5}, {-1, 0, 0}}, 100, {}},
                         {{{5, 60, -5}, {1, 0, 0}}, 100, {}},
                         {{{5, 60, -5}, {0, -1, 0}}, 100, Vector3(5, 15, -5)},
                         {{{5, 60, -5}, {0, 1, 0}}, 100, {}},
                         {{{NAN, 60, -5}, {1, -1, 0}}, 100, {}}}) {
    Vector3 point;
    ASSERT_EQ(terrain.GetIntersectionPoint(ray, point, reach), hit.has_value()) << ray.origin.x << " " << reach;
    if (hit) EXPECT_LT(glm::distance(point, *hit), 0.001f);
  }
}

TEST(Terrain, AShadowMeshIsLevelAtItsObjectAndFollowsTheGroundFurtherOut) {
  World world;
  const auto shadow = WorldTemplate::Open<TerrainMesh>("RenderObjects/PinShadow", nullptr);
  shadow->gameObject->SetActive(true);
  shadow->gameObject->transform.SetPosition({10.5f, 20, -20});
  shadow->gameObject->transform.SetEulerAngles({0, 90, 0});  // its z runs uphill
  shadow->terrain = std::make_shared<Terrain>(Ramp());
  shadow->extents = {{0, 0}, {0.5f, 11.5f}};
  shadow->rebuild = true;
  world.Step();
  const auto& corners = shadow->gameObject->Find<MeshRenderer>()->mesh->Data().positions;
  ASSERT_EQ(corners.size(), 2u * 13);
  // The ground lies 1, 2 and 12 feet above the object at rows 1, 2 and 12. Row 1 takes a third of
  // its rise and row 2 already the whole. Each row has two corners, hence 2 * row.
  for (const auto& [row, height] : {std::pair(0u, 0.0f), {1, 1 / 3.0f}, {2, 2}, {12, 12}}) {
    EXPECT_NEAR(corners[2 * row].y, height, 0.001f) << row;
  }
}

TEST(HoleDef, ReadsTheMidlineAndRejectsIncompleteData) {
  const auto holeWith = [](const std::string& coords, const std::string& more = {}) {
    return ParseXml<HoleDef>("<hole><holeData><midline coords='" + coords + "'/></holeData>" + more + R"(
      <collision><hardResponse id="2" audio="rock"/><other id="3"/></collision><renderObjectPositions>
      <renderObjectPos posId="T" xPos="1" yPos="2" zPos="3"/><renderObjectPos posId="P" xPos="7" yPos="8" zPos="9"/>
      </renderObjectPositions></hole>)");
  };
  const HoleDef hole = holeWith("10.5,20|30,40.25", "<layer id='greenTerrain'/>");
  // The two named positions frame the midline with their xPos and yPos; zPos is left out. With
  // empty coords just these two points remain.
  EXPECT_EQ(hole.GetMidlinePoints("T", "P"), (std::vector<Vector2>{{1, 2}, {10.5f, 20}, {30, 40.25f}, {7, 8}}));
  EXPECT_EQ(HoleDef::Midline::EncodeCoords(hole.holeData.midline.coords), "10.5,20|30,40.25");
  EXPECT_TRUE(hole.FindLayer(HoleDef::LayerDef::Id::GreenTerrain));
  EXPECT_EQ(hole.collisionResponses.size(), 1u);
  EXPECT_EQ(holeWith("").GetMidlinePoints("T", "P").size(), 2u);
  EXPECT_THROW(holeWith("1,2|3"), XmlParseException);
  EXPECT_THROW(holeWith("", "<layer id='moon'/>"), XmlParseException);
  EXPECT_THROW(holeWith("", "<renderObjectPositions><renderObjectPos posId='T'/></renderObjectPositions>"),
               XmlParseException);
}

TEST(Geometry, IntersectsCirclesAndFindsNearestPointsOnLines) {
  using namespace GeometryHelper;
  using Points = std::vector<Vector2>;
  const Circle circle{{1, 1}, 5};
  // Around (1, 1) with radius 5, the line y = 1 is cut at x = 6 and x = -4. The point nearer the
  // segment's end comes first.
  EXPECT_EQ(GetCircleSegmentIntersection(circle, {-9, 1}, {11, 1}), (Points{{6, 1}, {-4, 1}}));
  EXPECT_EQ(GetCircleSegmentIntersection(circle, {1, 1}, {1, -9}), (Points{{1, -4}}));
  EXPECT_EQ(GetCircleSegmentIntersection(circle, {-9, 6}, {11, 6}), (Points{{1, 6}}));
  // A segment without length yields nothing, even though its point lies on the circle.
  EXPECT_EQ(GetCircleSegmentIntersection(circle, {6, 1}, {6, 1}), Points{});

  const Points line{{0, 0}, {10, 0}, {10, 10}};
  EXPECT_EQ(GetNearestPointOnSegments({12, -2}, line)->segment, 0);  // the first of two equally near segments
  EXPECT_EQ(GetNearestPointOnSegments({12, 4}, line)->point, Vector2(10, 4));
  EXPECT_FALSE(GetNearestPointOnSegments({0, 0}, Points{{1, 1}}));
}

TEST(Geometry, SmoothingKeepsSeamsClosed) {
  // Two triangles of a square, which share two positions but no vertex.
  const MeshData square{.positions = {{0, 0, 0}, {0, 3, 0}, {3, 3, 0}, {3, 3, 0}, {3, 0, 0}, {0, 0, 0}},
                        .parts = {{{0, 1, 2, 3, 4, 5}}}};
  // The neighbours of corner (0, 0) average to (2, 2). Vertices 0 and 5 must pool their neighbours
  // by position: from its own triangle alone, vertex 5 would move to (3, 1.5) and open a crack.
  const auto plain = ApplySmoothFilter::Smoothed(square, ApplySmoothFilter::SmoothFilterType::Laplacian);
  EXPECT_EQ(plain[0], Vector3(2, 2, 0));
  EXPECT_EQ(plain[5], plain[0]);
  const auto gentle = ApplySmoothFilter::Smoothed(square, ApplySmoothFilter::SmoothFilterType::HCFilter);
  // This filter takes back half the corner's own shift plus half the mean shift of its neighbours.
  // In x the corner shifts by 2 and its neighbours by 1.5, -2 and -1.5, on average -2/3, which
  // leaves 1.33.
  EXPECT_NEAR(gentle[5].x, 2 - (2 - 2.0f / 3) / 2, 0.001f);
}
