#include <algorithm>
#include <gmock/gmock.h>

#include "core/util/MathHelper.h"
#include "engine/data/XmlFields.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Material.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Shapes.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/Screen.h"
#include "net/OnlineTest.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/camera/depth/DepthBuffer.h"
#include "play/world/terrain/Terrain.h"

using namespace std::string_literals;

namespace {
// The camera alone, with the views of the server's first hole.
struct Coverages : OnlineTest {
  const HoleDef hole = ParseXml<HoleDef>(Fetch("courses/LARK/hole1/hole.xml"));
  const Ref<GameObject> scene = WorldTemplate::Open("Scenes/InGame", nullptr);
  GameCamera& camera = *PartOf<GameCamera>(scene->FindChild("Main Camera"));

  std::string Fetch(const std::string& path) const { return server.Get(server.Http() + "/media/" + path).body; }
  const CoverageDef& View(std::size_t index) const { return hole.coverageDefs.at(index); }
  std::string Shown() const { return camera.activeCoverageDef ? camera.activeCoverageDef->id : ""; }
  Ref<BaseCommand> Load(const CoverageDef& view) {
    return LoadCoverageCommand::Create(nullptr, view, LoadCoverageCommand::Flags::Activate);
  }
  int DownloadsOf(const std::string& path) const {
    const std::string log = server.Log();
    int count = 0;
    for (auto at = log.find(path); at != log.npos; at = log.find(path, at + 1)) ++count;
    return count;
  }
};

// Returns the world position that the server painted at a pixel's centre, without using the client's camera code.
Vector3 PaintedPoint(const CoverageDef& view, const Picture& depths, int x, int y) {
  const float heading = view.cameraPos.rotation.z + glm::radians(90.0f), pitch = view.cameraPos.rotation.y;
  const Vector3 level(std::sin(heading), -std::cos(heading), 0), right(std::cos(heading), std::sin(heading), 0);
  const Vector3 forward = level * std::cos(pitch) - Vector3(0, 0, std::sin(pitch));
  const Vector3 up = level * std::sin(pitch) + Vector3(0, 0, std::cos(pitch));
  const Vector2 aside = (Vector2(x, y) + 0.5f - view.cameraPos.centerOfProjection) / view.cameraPos.distance;
  const Color code = depths.At(x, y);
  const float depth = (code.r * 65536 + code.g * 256 + code.b) * 255 / 1024;
  return MathHelper::JexToEnginePosition(view.cameraPos.position + (forward + right * aside.x - up * aside.y) * depth);
}

// Returns the median distance between the painted points and the terrain, in pixels.
float PixelsOffTheGround(const CoverageDef& view, const Picture& depths, const Terrain& terrain) {
  constexpr float terrainStep = 0.25f;
  std::vector<float> errors;
  for (int y = depths.Height() * 11 / 20; y < depths.Height(); y += 5) {
    for (int x = 0; x < depths.Width(); x += 11) {
      const Vector3 point = PaintedPoint(view, depths, x, y);
      const float feet = std::max(std::abs(point.y - terrain.GetSmoothElevation(point)) - terrainStep / 2, 0.0f);
      errors.push_back(feet * view.cameraPos.distance / glm::distance(point, view.cameraPos.EnginePosition()));
    }
  }
  std::ranges::sort(errors);
  return errors[errors.size() / 2];
}

// Returns the centre of brightness of one colour channel.
Vector2 CentreOf(const Picture& frame, int shift) {
  Vector3 sum(0);
  const std::uint32_t* pixel = frame.Data();
  for (int y = 0; y < frame.Height(); ++y) {
    for (int x = 0; x < frame.Width(); ++x) {
      if (const std::uint32_t light = *pixel++ >> shift & 255) sum += Vector3(x, y, 1) * float(light);
    }
  }
  return Vector2(sum) / sum.z;
}
}  // namespace

TEST(DepthBuffer, DecodesAlphaFirstPixelsAndRejectsMalformedFiles) {
  const std::string header = "\0\0\0\2\0\0\0\1"s, pixels = "\xFF\x10\x20\x30\x01\x02\x03\x04";
  const Picture picture = DepthBuffer::Decode(Deflate(header + pixels));
  EXPECT_EQ(picture.At(0, 0), Color::FromBytes(0x10, 0x20, 0x30, 0xFF));
  EXPECT_EQ(picture.At(1, 0), Color::FromBytes(2, 3, 4, 1));

  for (const std::string& file : {header + pixels, Deflate(header + pixels).substr(0, 12), Deflate(header.substr(0, 6)),
                                  Deflate(header + pixels.substr(1)), Deflate("\xFF\xFF\xFF\xFE\0\0\0\1"s + pixels),
                                  Deflate("\0\0\0\0\0\0\0\1"s), Deflate("\x7F\0\0\0\x7F\0\0\0"s + pixels)}) {
    EXPECT_THROW(DepthBuffer::Decode(file), std::runtime_error) << testing::PrintToString(file);
  }
}

TEST(CoverageLoaderCache, EvictsTheLeastRecentlyShownUnlockedView) {
  const World world;
  const auto add = [](const std::string& id, double shownAt) {
    const auto loader = New<CoverageLoader>(CoverageDef{.id = id});
    loader->lastActivated = shownAt;
    CoverageLoaderCache::Add(loader);
    CoverageLoaderCache::Add(loader);
  };
  using CoverageLoaderCache::GetAllCoverageIds;
  using testing::UnorderedElementsAre;
  add("b", 2), add("a", 1), add("c", 3), add("c", 4);
  CoverageLoaderCache::Lock({.id = "a"});
  CoverageLoaderCache::Unlock({.id = "b"});
  add("d", 5);
  EXPECT_THAT(GetAllCoverageIds(), UnorderedElementsAre("a", "c", "d"));
  CoverageLoaderCache::Unlock({.id = "a"});
  add("e", 6);
  EXPECT_THAT(GetAllCoverageIds(), UnorderedElementsAre("c", "d", "e"));
  CoverageLoaderCache::Lock({.id = "c"});
  CoverageLoaderCache::Intersect({{.id = "e"}, {.id = "z"}});
  EXPECT_THAT(GetAllCoverageIds(), UnorderedElementsAre("e"));
}

TEST_F(Coverages, WorldPointsMatchTheBackgroundPictureWithinAPixel) {
  const HoleDef::LayerDef& layer = *hole.FindLayer(HoleDef::LayerDef::Id::Terrain);
  const Terrain terrain = Terrain::Load(layer, TerrainData::Load(layer, Fetch(layer.clientUrl)), layer, {});
  Graphics graphics({.title = "", .headless = true});
  const auto marker = GameObject::Create("Marker")->Add<MeshRenderer>();
  marker->mesh = New<Mesh>(Shapes::Quad());
  marker->materials = {New<Material>("Transparent")};
  marker->materials[0]->SetColor("_Color", {1, 0, 0, 1});
  const auto draw = [&] {
    camera.RenderUpdate();
    graphics.BeginFrame();
    camera.worldCamera->Render();
    return graphics.Read();
  };

  std::map<std::string, CoverageDef> kinds;  // by the first word of their ids: tee, air, green and so on
  for (const CoverageDef& view : hole.coverageDefs) kinds.emplace(view.id.substr(0, view.id.find('-')), view);
  ASSERT_GE(kinds.size(), 5u);
  for (const auto& [kind, view] : kinds) {
    SCOPED_TRACE(view.id);
    const Picture depths = DepthBuffer::Decode(Fetch(view.maskUrl));
    ASSERT_LT(PixelsOffTheGround(view, depths, terrain), 0.5f);

    // One pixel of the picture is green, and a red marker is placed at the position painted there. The picture is twice
    // as large as its definition says, as pictures of another quality are.
    const int x = view.imageWidth * 2 / 3, y = view.imageHeight * 7 / 10;
    Picture picture(2 * view.imageWidth, 2 * view.imageHeight, colors::Black);
    for (int corner = 0; corner < 4; ++corner) picture.Set(2 * x + corner % 2, 2 * y + corner / 2, {0, 1, 0, 1});
    const auto depthTexture = New<Texture>(depths, Texture::Access::CardOnly, Texture::Content::Data);
    depthTexture->SetFilter(Texture::Filter::Point);
    camera.ActivateCoverageDef(view, New<Texture>(picture), depthTexture);

    const Vector3 point = PaintedPoint(view, depths, x, y);
    EXPECT_LT(glm::distance(Vector2(view.GetImagePosition(point)), Vector2(x, y) + 0.5f), 0.05f);
    EXPECT_LT(glm::distance(camera.WorldToImagePoint(point), view.GetImagePosition(point)), 0.05f);
    Transform& place = marker->gameObject->transform;
    place.SetPosition(glm::mix(point, view.cameraPos.EnginePosition(), 0.2f));  // clear of the ground, on the same ray
    place.SetRotation(camera.gameObject->transform.Rotation());
    place.SetLocalScale(Vector3(view.GetImagePosition(point).z / view.cameraPos.distance));

    for (const auto& [size, zoom] : {std::pair(Vector2(1334, 750), 1.0f), {{512, 384}, 1.0f}, {{800, 369}, 1.3f}}) {
      const Vector2 before = camera.GetPixelSize();
      graphics.SetSize(int(size.x), int(size.y));
      camera.pan->UpdatePanAfterResize(before, size);
      camera.pan->SetPanTarget({zoom > 1 ? Vector2(150, 40) : Vector2(20, 10), camera.pan->MinPanScale() * zoom},
                               CameraPan::Move::Cut);
      marker->SetEnabled(false);
      const Vector2 painted = CentreOf(draw(), 8);
      marker->SetEnabled(true);
      EXPECT_LT(glm::distance(CentreOf(draw(), 0), painted), 1) << size.x;
    }
  }
}

TEST_F(Coverages, PanFollowsItsTargetAndKeepsItsCentreOnResize) {
  CoverageDef view = View(0);
  view.imageWidth = 1012, view.imageHeight = 678;
  view.cameraPos = {.rotation = {0, 0, glm::radians(-90.0f)}, .distance = 800, .centerOfProjection = {506, 339}};
  Screen::SetSize(1024, 768);
  camera.ActivateCoverageDef(view, New<Texture>(Picture(4, 4)), New<Texture>(Picture(4, 4)));
  camera.RenderUpdate();
  EXPECT_LT(glm::distance(camera.pan->PanCurrentValues(), Vector3(61.17f, 0, 1.1327f)), 0.01f);

  const auto ball = GameObject::Create("Ball");
  const auto seenAt = [&](const Vector3& place) {
    ball->transform.SetPosition(place);
    camera.pan->LookAt(ball, CameraPan::Move::Cut);
    camera.RenderUpdate();
    return Vector2(camera.worldCamera->WorldToScreen(place));
  };
  camera.pan->panZoomMaxScale = 2;
  EXPECT_LT(glm::distance(seenAt({100, 50, 800}), Vector2(512, 384)), 0.1f);
  EXPECT_FLOAT_EQ(camera.pan->PanCurrentValues().z, 2 * camera.pan->MinPanScale());
  const Vector3 before = camera.pan->PanCurrentValues();
  seenAt({0, 0, -50});
  EXPECT_EQ(camera.pan->PanCurrentValues(), before);

  camera.pan->SetPanTarget(before, CameraPan::Move::Cut);
  Screen::SetSize(1920, 1080);
  camera.pan->UpdatePanAfterResize({1024, 768}, {1920, 1080});
  camera.RenderUpdate();
  EXPECT_LT(glm::distance(Vector2(camera.worldCamera->WorldToScreen({100, 50, 800})), Vector2(960, 540)), 0.1f);
  EXPECT_GT(seenAt({480, 0, 800}).x, 1700);  // The picture ends before the ball is in the middle.
}

TEST_F(Coverages, ACachedViewIsShownAgainWithoutADownload) {
  for (const std::size_t index : {0u, 1u, 0u}) {
    Finish(Load(View(index)));
    EXPECT_EQ(Shown(), View(index).id);
  }
  EXPECT_EQ(DownloadsOf(View(0).maskUrl), DownloadsOf(View(1).maskUrl));
  EXPECT_GT(DownloadsOf(View(0).maskUrl), 0);
  EXPECT_TRUE(camera.ActivateCoverage(CoverageLoaderCache::Find(View(1))));  // decodes the view if no worker has yet
}

TEST_F(Coverages, FailedBackgroundLoadKeepsTheCurrentView) {
  Finish(Load(View(0)));
  for (const char* fault : {"kind=status&value=404", "kind=reply"}) {
    server.Fault(fault + "&operation=/media/"s + View(1).maskUrl, "no depths");
    const auto loader = New<CoverageLoader>(View(1));
    loader->StartLoading();
    EXPECT_FALSE(loader->IsDone());
    RunUntil([&] { return loader->IsDone(); });
    EXPECT_FALSE(camera.ActivateCoverage(loader)) << fault;
    EXPECT_EQ(Shown(), View(0).id);
  }
}
