// The client's rules for choosing a camera, applied to the server's cameras.
#include <gmock/gmock.h>
#include <random>
#include <thread>
#include <unistd.h>

#include "Paths.h"
#include "course/Courses.h"
#include "engine/data/XmlFields.h"
#include "localserver/LocalServer.h"
#include "localserver/RawClient.h"
#include "localserver/Stroke.h"
#include "play/world/HoleDef.h"
#include "play/world/camera/CameraSelection.h"
#include "play/world/terrain/Terrain.h"

namespace {

struct SampleHole {
  explicit SampleHole(const std::string& name) : folder("/media/courses/" + name + "/") {}

  std::string File(const std::string& file) { return courses.MakeFile(folder + file).value(); }

  CameraSelection LieAt(float degrees, float feet) const {
    const float angle = glm::radians(degrees);
    return LieAt(pin + feet * Vector3(std::cos(angle), 0, std::sin(angle)));
  }
  CameraSelection LieAt(const Vector3& point) const {
    const Vector3 lie = terrain.GetGroundPoint(point);
    return {{views, "Medium", pin, hole.GetMidlinePoints("Tee_1", "Medium"), &terrain}, lie, pin};
  }

  const std::string folder;
  localserver::Courses courses{sourceFolder / "sample/server/courses", {}};
  const HoleDef hole = ParseXml<HoleDef>(File("hole.xml"));
  const std::vector<CoverageDef> views = ParseXml<CoverageDefConfig>(File("views.xml")).coverageDefs;
  const HoleDef::LayerDef& layer = *hole.FindLayer(HoleDef::LayerDef::Id::Terrain);
  const Terrain terrain = Terrain::Load(layer, TerrainData::Load(layer, File("ground.terrain")), layer, {});
  const Vector3 pin = terrain.GetGroundPoint(hole.FindRenderObjectPosition("Medium")->EnginePosition());
};

TEST(SampleCameras, AreNearTheBallAndAllAroundTheGreen) {
  constexpr int kLies = 40;
  const SampleHole hole("LARK/hole1");
  std::mt19937 random{1};
  const auto lieBetween = [&](float nearest, float farthest) {
    const float degrees = std::uniform_real_distribution(0.0F, 360.0F)(random);
    return hole.LieAt(degrees, std::uniform_real_distribution(nearest, farthest)(random));
  };
  int farPutts = 0, farChips = 0, poorRings = 0;
  for (int i = 0; i < kLies; ++i) {
    const CameraSelection putt = lieBetween(1, 30), chip = lieBetween(30, 120);
    const CoverageDef *puttView = putt.FindAvatarView(), *chipView = chip.FindAvatarView();
    ASSERT_TRUE(puttView && chipView && chip.FindAerialZoomCamera());
    farPutts += ViewMath::DistanceXZ(*puttView, putt.avatarPosition) > 30;
    farChips += ViewMath::DistanceXZ(*chipView, chip.avatarPosition) > 50;
    poorRings += putt.GetGreenRotationCameras(*puttView).size() < 4;
  }
  RecordProperty("far putts, far chips, poor rings", testing::PrintToString(std::tuple(farPutts, farChips, poorRings)));
  EXPECT_LE(farPutts, kLies / 10);
  EXPECT_LE(farChips, kLies / 10);
  EXPECT_LE(poorRings, kLies / 5);
}

// The client prefers a near camera at the side to a farther one behind the ball, so the rings must not offer that
// choice.
TEST(SampleCameras, ShowAPuttFromBehindTheBall) {
  constexpr float kMostAside = 0.11F;  // between ball and pin, as a fraction of the picture's width
  for (const char* name : {"LARK/hole1", "LARK/hole7", "GULL/hole4"}) {
    const SampleHole hole(name);
    for (const float feet : {3.0F, 10.0F, 17.4F, 25.0F, 30.6F, 36.0F}) {
      for (float degrees = 10; degrees < 360; degrees += 72) {
        const CameraSelection putt = hole.LieAt(degrees, feet);
        const CoverageDef* view = putt.FindAvatarView();
        ASSERT_TRUE(view);
        const Vector3 ball = view->GetNormalizedImagePosition(putt.avatarPosition),
                      pin = view->GetNormalizedImagePosition(hole.pin);
        EXPECT_LT(std::abs(ball.x - pin.x), kMostAside) << name << ", " << feet << " feet, at " << degrees;
      }
    }
  }
}

// After a stroke into the water, the ball may lie at the foot of a steep bank, or beside a beach far from the fairway.
TEST(SampleCameras, ShowABallDroppedBesideTheWater) {
  const std::pair<const char*, Vector3> drops[] = {{"LARK_SC_02/hole4", {421, 0, -601}},
                                                   {"GULL/hole8", {690, 0, -766}},
                                                   {"LARK/hole3", {419.7F, 0, -508.9F}},
                                                   {"LARK/hole9", {497, 0, -308}}};
  for (const auto& [name, place] : drops) {
    const SampleHole hole(name);
    const CameraSelection drop = hole.LieAt(place);
    const CoverageDef* view = drop.FindAvatarView();
    ASSERT_TRUE(view);
    const Vector3 ball = view->GetNormalizedImagePosition(drop.avatarPosition);
    constexpr Rect aboveControls{{0.1F, 0}, {0.9F, 0.81F}};
    EXPECT_TRUE(aboveControls.Contains(Vector2(ball))) << name << ' ' << view->id;
    EXPECT_LT(ball.z, 110) << name << ' ' << view->id;
    EXPECT_FALSE(drop.hole.IsOccludedByTerrain(*view, drop.avatarPosition)) << name << ' ' << view->id;
  }
}

// The server is another process with a real clock, so this has to wait for it.
bool AppearsIn(const std::filesystem::path& folder, const std::string& part) {
  for (int tries = 0; tries < 3000; ++tries) {
    std::error_code missing;
    for (const auto& file : std::filesystem::directory_iterator(folder, missing)) {
      if (file.path().filename().string().find(part) != std::string::npos) return true;
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(40));
  }
  return false;
}

TEST(LocalServerViews, AreRenderedBeforeTheyAreRequested) {
  const auto cache = std::filesystem::temp_directory_path() / ("zuzu-ahead-" + std::to_string(getpid()));
  {
    LocalServer server(sourceFolder / "sample", {}, cache);
    RawClient client{server};
    client.SignIn("Robin", "green18");
    const std::string game = AttributeOf(
        client.Game(kGameServer, "GameSetup", R"("Name":"Type=1;CourseId=LARK;NumOfHoles=hole_1;Mode=1;MP=1;Hole=1")"),
        "GameId");
    EXPECT_TRUE(AppearsIn(cache, "tee-Tee_2"));

    pugi::xml_document hole;
    hole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
    server.OrderShot("feet=25");
    client.Game(kGameServer, "HitBallE", Stroke{Place(hole, "Tee_2"), Place(hole, "Medium")}.Parameters(game));
    const SampleHole green("LARK/hole1");
    const Vector3 tee = green.hole.FindRenderObjectPosition("Tee_2")->EnginePosition();
    const CameraSelection putt = green.LieAt(green.pin + 25.0F * ViewMath::DirectionXZ(green.pin, tee));
    EXPECT_TRUE(AppearsIn(cache, putt.FindAvatarView()->id));
  }
  std::filesystem::remove_all(cache);
}

}  // namespace
