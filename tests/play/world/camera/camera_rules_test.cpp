#include <gmock/gmock.h>

#include "core/util/MathHelper.h"
#include "engine/data/Random.h"
#include "engine/data/Zlib.h"
#include "engine/object/World.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotResult.h"
#include "play/world/camera/ApproachCameraPlan.h"
#include "play/world/camera/CameraSelection.h"
#include "play/world/camera/NormalCameraPlan.h"
#include "play/world/camera/PuttCameraPlan.h"
#include "play/world/camera/ShotCameraSelection.h"
#include "play/world/camera/ShotFraming.h"
#include "play/world/camera/depth/DepthMap.h"
#include "play/world/terrain/Terrain.h"

using testing::ElementsAre;

namespace {
// A flat hole that runs along z, with the pin at the origin.
struct CameraRules : testing::Test {
  World world;
  std::vector<CoverageDef> views;
  ShotResult result;

  CoverageDef& Add(const std::string& id, const Vector3& from, const Vector3& at, std::vector<std::string> tags = {}) {
    const float pitch = std::atan2(from.y - at.y, MathHelper::GetDistanceXZ(from, at));
    const float heading = glm::radians(MathHelper::GetHeading(from, at) - 90);
    return views.emplace_back(CoverageDef{.id = id,
                                          .imageWidth = 1012,
                                          .imageHeight = 678,
                                          .cameraPos = {.position = MathHelper::EngineToJexPosition(from),
                                                        .rotation = {0, pitch, heading},
                                                        .distance = 800,
                                                        .centerOfProjection = {506, 339}},
                                          .tags = std::move(tags)});
  }

  HoleViews Hole() const { return {.coverageDefs = views, .pinId = "Easy", .midline = {{0, 1200}, {0, 0}}}; }
  CameraSelection From(const Vector3& ball, const Vector3& aim = {}) const { return {Hole(), ball, aim}; }
  static std::string IdOf(const CoverageDef* view) { return view ? view->id : "none"; }

  // Seconds and positions of the ball, which bounces at the third one.
  void Play(const std::vector<std::pair<float, Vector3>>& way, float distanceToPin = 0) {
    const auto shot = std::make_shared<ShotParameters>();
    shot->startPos = MathHelper::EngineToJexPosition(way.front().second);
    shot->distanceToPin = distanceToPin;
    result = {.shotParameters = shot};
    for (const auto& [time, place] : way) {
      result.trajectory.keyFrames.push_back({int(time * 100), MathHelper::EngineToJexPosition(place)});
    }
    if (way.size() > 2) result.trajectory.frameEvents = {{.frame = result.trajectory.keyFrames[2].frame}};
  }
  void Roll(float from, float to, float seconds) {
    std::vector<std::pair<float, Vector3>> way;
    for (int step = 0; step <= 100; ++step) {
      way.push_back({seconds * float(step) / 100, {0, 0, std::lerp(from, to, float(step) / 100)}});
    }
    Play(way);
  }
  CameraChanges PlanAll(std::size_t shown) const {
    return ShotCameraSelection{Hole(), {result}, views.at(0), views.at(shown)}.GetCameraChanges();
  }
  CameraChanges PlanDrive() const { return NormalCameraPlan::GetNormalCameraChanges(Hole(), {result}); }
  CameraChanges PlanApproach() const { return ApproachCameraPlan::GetApproachCameraChanges(Hole(), {result}); }
  CameraChanges PlanPutt(std::size_t shown = 0) const {
    return PuttCameraPlan::GetPuttingCameraChanges(Hole(), {result}, {views.at(0), views.at(shown)});
  }

  static std::vector<std::string> IdsOf(const CameraChanges& changes) {
    std::vector<std::string> ids;
    for (const CameraChange& change : changes) ids.push_back(change.coverageDef.id);
    return ids;
  }
};
}  // namespace

TEST_F(CameraRules, GolferViewUsesTheNearestSuitableCamera) {
  const Vector3 ball{0, 0, -400}, ahead{0, 0, -340};
  Add("too close", {0, 4, -408}, ahead);
  Add("looks back", {0, 6, -380}, ball);
  Add("aerial", {0, 6, -418}, ahead, {"aerial"});
  Add("other pin", {0, 6, -418}, ahead).pinIds = {"Hard"};
  Add("off", {0, 6, -418}, ahead).isEnabled = false;
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "looks back");

  Add("far", {0, 6, -430}, ahead);
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "far");
  Add("so high that the controls cover the ball", {0, 12, -419}, {0, 0, -370});
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "far");
  Add("with the ball behind the swing slider", {-10.9f, 6, -420}, ahead - Vector3(10.9f, 0, 0));
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "far");
  Add("with the ball behind the button for a slower meter", {-5.5f, 6, -420}, ahead - Vector3(5.5f, 0, 0));
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "far");
  Add("a little nearer, aside", {7, 6, -426}, ahead + Vector3(7, 0, 0));
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "far");
  Add("much nearer, aside", {7, 6, -422}, ahead + Vector3(7, 0, 0));
  EXPECT_EQ(IdOf(From(ball).FindAvatarGroundForward()), "much nearer, aside");
}

TEST_F(CameraRules, DistantGolferNearTheGreenIsSeenFromThePin) {
  const Vector3 ball{0, 0, -100};
  EXPECT_EQ(IdOf(From(ball).FindAvatarView()), "none");
  Add("distant", {0, 6, -200}, {});
  Add("low at the pin", {0, 3, 12}, ball);
  EXPECT_EQ(IdOf(From(ball).FindAvatarView()), "distant");
  Add("aslant", {8, 6, 28}, ball);
  Add("straight back", {0, 6, 32}, ball);
  EXPECT_EQ(IdOf(From(ball).FindAvatarView()), "straight back");
  Add("at hand", {0, 6, -125}, {});
  EXPECT_EQ(IdOf(From(ball).FindAvatarView()), "at hand");
}

TEST_F(CameraRules, TheZoomLooksAlongTheHoleFromAboveOrBackFromThePin) {
  const Vector3 tee{0, 0, -1200}, aim{0, 0, -500};
  Add("back", {0, 90, -300}, aim, {"aerial"});
  Add("forbidden", {0, 90, -780}, aim, {"aerial", "noZoom"});
  Add("aslant", {150, 90, -780}, aim, {"aerial"});
  Add("along", {0, 90, -850}, aim, {"aerial"}).pinIds = {"Hard"};
  Add("high and far", {0, 200, -1100}, aim, {"aerial"});
  EXPECT_EQ(IdOf(From(tee, aim).FindAerialZoomCamera()), "along");

  const Vector3 putt{0, 0, -20};
  Add("from behind", {0, 6, -40}, {});
  Add("pin at its feet", {0, 6, 7}, putt);
  Add("from the hole", {0, 6, 20}, putt);
  EXPECT_EQ(IdOf(From(putt).FindReversePuttCamera()), "from the hole");
}

TEST_F(CameraRules, GreenRotationUsesTheNearestViewPerSectorInOrder) {
  const Vector3 ball{0, 0, -10};
  Add("forward", {0, 6, -40}, {});
  Add("hardly turned", {-9, 6, -37}, {});
  Add("left", {-28, 6, 0}, {0, 0, -5});
  Add("left, further", {-32, 6, 0}, {0, 0, -5});
  Add("reverse", {0, 6, 25}, ball);
  Add("right, with the ball under the swing button", {20, 6, -1}, {0, 3, 1});
  Add("right", {28, 6, -1}, {0, 0, -5});
  Add("beyond the forward view's reach", {40, 6, 40}, {});
  Add("looks away", {20, 6, -20}, {60, 0, 0});
  std::vector<std::string> ring;
  for (const CoverageDef& view : From(ball).GetGreenRotationCameras(views[0])) ring.push_back(view.id);
  EXPECT_THAT(ring, ElementsAre("forward", "right", "reverse", "left"));
}

TEST_F(CameraRules, CutsKeepAwayFromTheLandingTheEndsAndEachOther) {
  Random::Seed(1);
  const auto usual = NormalCameraPlan::GetNormalCameraChangeTimes({.apex = 1.2f, .bounce = 2, .duration = 6});
  EXPECT_THAT(usual.apex, testing::Optional(testing::FloatNear(1.125f, 0.125f)));
  EXPECT_THAT(usual.bounce, testing::Optional(testing::FloatNear(2.75f, 0.25f)));
  const auto brief = NormalCameraPlan::GetNormalCameraChangeTimes({.apex = 0.5f, .bounce = 1, .duration = 1.5f});
  EXPECT_FALSE(brief.apex || brief.bounce);

  int beforeLanding = 0;
  for (int flight = 0; flight < 2000; ++flight) {
    const float bounce = Random::Range(0.5f, 9.0f), duration = bounce + Random::Range(0.0f, 6.0f);
    const auto cuts =
        NormalCameraPlan::GetNormalCameraChangeTimes({bounce * Random::Range(0.3f, 0.9f), bounce, duration});
    for (const auto& cut : {cuts.apex, cuts.bounce}) {
      if (!cut) continue;
      ASSERT_TRUE(*cut >= 1 && *cut <= duration - 1) << *cut;
      ASSERT_TRUE(*cut <= bounce - 0.749f || *cut >= bounce + 0.499f) << *cut << " " << bounce;
    }
    if (cuts.apex && cuts.bounce) ASSERT_GE(*cuts.bounce - *cuts.apex, 0.999f);
    beforeLanding += cuts.bounce && *cuts.bounce < bounce;
  }
  EXPECT_GT(beforeLanding, 0);
}

TEST_F(CameraRules, DriveUsesTheLongestAvailableSequenceChosenByWeight) {
  Random::Seed(1);
  const Vector3 landing{0, 0, -500};
  Play({{0, {0, 0, -1200}}, {3, {0, 60, -750}}, {6, landing}, {10, {0, 0, -470}}});
  Add("tee", {0, 6, -1220}, landing);
  Add("ground, too far", {0, 6, -730}, landing);
  EXPECT_THAT(PlanDrive(), testing::IsEmpty());
  Add("air", {0, 95, -930}, landing, {"aerial"});
  EXPECT_THAT(IdsOf(PlanDrive()), ElementsAre("air"));
  Add("ground, further", {0, 6, -620}, landing);
  Add("ground", {0, 6, -560}, landing);
  EXPECT_THAT(IdsOf(PlanDrive()), ElementsAre("air", "ground"));

  Add("back", {0, 6, -420}, landing);
  std::map<std::vector<std::string>, int> counts;
  for (int i = 0; i < 1000; ++i) ++counts[IdsOf(PlanDrive())];
  EXPECT_NEAR((counts[{"back", "ground"}]), 450, 50);
  EXPECT_NEAR((counts[{"air", "ground"}]), 450, 50);
  EXPECT_NEAR((counts[{"air", "back"}]), 100, 35);
}

TEST_F(CameraRules, CutsToAnotherViewWhenTheMapWouldHideTheBall) {
  const Vector3 rest{0, 0, -400};
  Add("at the golfer", {0, 6, -1020}, {0, 0, -900});
  Add("to its right", {0, 40, -560}, {55, 0, -400});  // puts the ball at the left, under the map
  Play({{0, {0, 0, -1000}}, {2, {0, 90, -700}}, {4, {0, 0, -430}}, {6, rest}}, 1000);
  const auto last = [&] { return IdsOf(PlanAll(1)); };
  EXPECT_TRUE(views[1].IsWorldPositionInImage(rest));
  EXPECT_THAT(last(), testing::IsEmpty()) << "there should be no cut without a better view";
  Add("on it", {0, 40, -600}, rest);
  EXPECT_EQ(last().back(), "on it");

  // Hitting a tree doesn't count as landing. A ball that only rolls is followed until a second before it stops.
  auto& events = result.trajectory.frameEvents;
  events.insert(events.begin(), {.frame = 200, .type = Trajectory::FrameEvent::Type::Collision});
  EXPECT_GE(PlanAll(1).back().time, 3);
  events.clear();
  EXPECT_FLOAT_EQ(PlanAll(1).back().time, 5);
}

TEST_F(CameraRules, CutsAreSortedByTime) {
  Random::Seed(1);
  Add("golfer", {0, 6, -320}, {});
  Add("pin, back", {0, 6, 40}, {});
  Add("air", {0, 60, -100}, {});
  Add("aside", {70, 40, 0}, {});
  for (int flight = 0; flight < 500; ++flight) {
    const float bounce = Random::Range(1.0f, 5.0f);
    const Vector3 rest{Random::Range(-50.0f, 50.0f), 0, Random::Range(-50.0f, 0.0f)};
    Play({{0, {0, 0, -300}}, {bounce / 2, {0, 50, -150}}, {bounce, {0, 0, -10}}, {bounce + 5, rest}});
    ASSERT_TRUE(std::ranges::is_sorted(PlanAll(0), {}, &CameraChange::time)) << bounce;
  }
}

// 400 x 400 feet, 10 high, with a ridge across it at this distance from the far end.
Terrain GroundWithRidge(int distance) {
  const HoleDef::LayerDef layer{.feetPerPixel = 1, .heightInFeet = 255};
  std::string rows;
  for (int y = 0; y < 400; ++y) rows += char(y == distance ? 30 : 10) + std::string(399, 0);
  const std::string size{char(400 & 255), char(400 >> 8)};
  return Terrain::Load(layer, TerrainData::Load(layer, size + size + Deflate(rows)), layer, {});
}

TEST_F(CameraRules, AFarGolferIsSeenFromThePinUnlessTheGroundHidesTheBall) {
  const Vector3 pin{200, 10, -200}, ball{200, 10, -300};
  Add("far behind the golfer", {200, 16, -390}, pin);
  Add("behind the pin", {200, 16, -170}, ball);
  for (const auto& [ridge, expected] : {std::pair(0, "behind the pin"), std::pair(250, "far behind the golfer")}) {
    const Terrain ground = GroundWithRidge(ridge);
    CameraSelection selection = From(ball);
    selection.hole.pinPosition = pin;
    selection.hole.terrain = &ground;
    EXPECT_EQ(IdOf(selection.FindAvatarView()), expected);
  }
}

TEST_F(CameraRules, AHoledChipIsSeenFromBehindThePin) {
  const Terrain ground = GroundWithRidge(0);
  const Vector3 pin{200, 10, -200};
  Add("golfer", {200, 16, -370}, pin);
  Add("pin, back", {200, 16, -160}, pin);
  Play({{0, {200, 10, -350}}, {2, {200, 40, -280}}, {4, {200, 10, -210}}, {8, pin - Vector3(0, 0.33F, 0)}});
  HoleViews hole = Hole();
  hole.pinPosition = pin;
  hole.terrain = &ground;
  EXPECT_THAT(IdsOf(ApproachCameraPlan::GetApproachCameraChanges(hole, {result})), ElementsAre("pin, back"));
}

TEST_F(CameraRules, ApproachUsesTheFirstSequenceWhoseViewsAndTimesFit) {
  const auto fly = [&](float bounce) {
    Play({{0, {0, 0, -300}}, {bounce / 2, {0, 50, -150}}, {bounce, {0, 0, -10}}, {bounce + 4, {0, 0, 4}}});
  };
  Add("golfer", {0, 6, -320}, {});
  Add("pin, back", {0, 6, 40}, {});
  fly(2);
  auto changes = PlanApproach();
  ASSERT_THAT(IdsOf(changes), ElementsAre("pin, back"));
  EXPECT_FLOAT_EQ(changes[0].time, 3.6f);  // There is no time for a cut before the landing.

  fly(4);
  Add("air, back", {0, 60, 150}, {});
  Add("pin, forward", {0, 6, -45}, {});
  changes = PlanApproach();
  ASSERT_THAT(IdsOf(changes), ElementsAre("air, back", "pin, forward"));
  EXPECT_FLOAT_EQ(changes[0].time, 2);
  EXPECT_FLOAT_EQ(changes[1].time, 5.6f);

  views.pop_back();
  Add("pin, forward but far", {0, 6, -120}, {});
  EXPECT_THAT(IdsOf(PlanApproach()), ElementsAre("air, back"));
}

TEST_F(CameraRules, PuttCameraCutsHalfwayAndAgainWhenTheBallPassesTheHole) {
  Add("golfer", {0, 6, -60}, {});
  Add("pin, back", {0, 4, 30}, {0, 0, -10});
  Add("air, far", {0, 60, 150}, {}, {"aerial"});
  Add("pin, forward", {0, 3, -13}, {0, 0, 5});

  Roll(-20, 8, 5);
  EXPECT_THAT(PlanPutt(), testing::IsEmpty());

  Roll(-40, 10, 5);
  auto changes = PlanPutt();
  ASSERT_THAT(IdsOf(changes), ElementsAre("pin, back", "pin, forward"));
  EXPECT_NEAR(changes[0].time, 2, 0.06);
  EXPECT_NEAR(changes[1].time, 4.4, 0.06);
  EXPECT_EQ(changes[1].fallbackCoverageDef, views[0]);
  result.isInCup = true;
  EXPECT_THAT(IdsOf(PlanPutt()), ElementsAre("pin, back"));

  // A putt already seen from the hole keeps its view unless the ball leaves the picture.
  Roll(-40, 10, 5);
  EXPECT_THAT(PlanPutt(1), testing::IsEmpty());
  Roll(-40, 35, 5);
  EXPECT_THAT(IdsOf(PlanPutt(1)), ElementsAre("golfer"));
  Add("air, near", {0, 40, 58}, {0, 0, 20}, {"aerial"}).cameraPos.distance = 400;
  views[2].isEnabled = false;
  EXPECT_THAT(IdsOf(PlanPutt(1)), ElementsAre("air, near"));
}

// The depths of a view of 40 x 40 pixels: ground 100 feet away, a trunk in the middle, leaves with gaps on the right.
TEST(DepthMap, TrunkHidesTheBallButLeavesDoNot) {
  Picture depths(40, 40);
  const auto encode = [](std::uint32_t feet) { return feet >> 6 | (feet << 2 & 255) << 8; };
  for (int y = 0; y < 40; ++y) {
    for (int x = 0; x < 40; ++x) {
      const bool isTrunk = x >= 16 && x < 24, isLeaf = x >= 32 && x % 2 == 0;
      depths.Data()[y * 40 + x] = encode(isTrunk || isLeaf ? 30 : 100);
    }
  }
  const DepthMap map(depths);
  EXPECT_TRUE(map.Hides({0.5F, 0.5F, 100}));
  EXPECT_FALSE(map.Hides({0.5F, 0.5F, 20})) << "a ball in front of the trunk should be visible";
  EXPECT_FALSE(map.Hides({0.1F, 0.5F, 101})) << "the ground should not hide a ball that lies on it";
  EXPECT_FALSE(map.Hides({0.9F, 0.5F, 100}));
  EXPECT_FALSE(map.Hides({1.2F, 0.5F, 100})) << "a point outside the picture should not count as hidden";
  EXPECT_FALSE(DepthMap().Hides({0.5F, 0.5F, 100}));
}

TEST(ShotFraming, CentresOnTheGolferOrTheTargetWithinThePicture) {
  const Rect golfer{{500, 400}, {500, 600}}, dot{{500, 590}, {500, 600}}, aimer{{480, 200}, {520, 300}};
  const auto top = [](std::optional<Rect> golfer, std::optional<Rect> aimer, std::optional<Rect> pin) {
    const auto window = ShotFraming{{{0, 0}, {1000, 800}}, {1000, 400}, golfer, aimer, pin}.FindWindow();
    return window ? window->min.y : -1;
  };
  // Above the controls, the window is 330 high.
  EXPECT_FLOAT_EQ(top(golfer, {}, {}), 500 - 165);
  EXPECT_FLOAT_EQ(top(golfer, aimer, {}), 600 + 127 - 400) << "the ball should lie above the controls";
  const Rect hole{{480, 500}, {520, 600}}, farGolfer{{500, 200}, {500, 300}};
  EXPECT_FLOAT_EQ(top(farGolfer, hole, {}), 600 + 127 - 400)
      << "the target in front of a distant golfer should lie above the controls";
  EXPECT_FLOAT_EQ(top(golfer.Moved({-400, -100}), aimer.Moved({0, 180}), {}), 500 + 255 - 400)
      << "a golfer on the left should lie above the map";
  EXPECT_FLOAT_EQ(top(golfer.Moved({-400, -100}), aimer.Moved({0, 100}), {}), 300)
      << "the window should move only as far as the aim stays in view";
  EXPECT_FLOAT_EQ(top(dot, aimer, {}), 300 - 165 + 0.33f * 165);
  EXPECT_FLOAT_EQ(top(golfer.Moved({0, 190}), {}, {}), 400);
  EXPECT_FLOAT_EQ(top(dot, aimer.Moved({2000, 0}), {}), -1);
}
