/*
 * Plays rounds on a test server and checks the world around the ball. Shots bring the game into a
 * wanted state, then the tests compare scene objects reached through the RenderObjectController
 * and GameCamera singletons with the hole's data. They cover the change to the next hole, the
 * green preview, freezing the world into a texture and the arrow that points out a flying ball.
 * Photographs taken on the way also draw the scene at those moments.
 */
#include "avatar/model/AvatarGameController.h"
#include "core/config/MobileConfigRepository.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Light.h"
#include "engine/draw/WorldPass.h"
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "play/RoundTest.h"
#include "play/aim/green/PuttGreenController.h"
#include "play/aim/green/PuttViewCommand.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ball/BallController.h"
#include "play/shot/ball/BallShadow.h"
#include "play/shot/ball/BallTrail.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/course/CourseLogic.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "play/world/objects/SunShadows.h"
#include "play/world/objects/WorldRenderTexture.h"
#include "play/world/terrain/TerrainMesh.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
// The accessors dereference singletons and the pin's loaded flag, so they may be used only once a
// round has started.
struct CourseWorld : RoundTest {
  static RenderObjectController& Root() { return *RenderObjectController::Instance(); }
  static Transform& Eye() { return GameCamera::Instance()->gameObject->transform; }
  static GameObject& Flag() { return *Root().pinController->GetFlagAsset()->flag; }

  // Counts the requests for files whose path ends like this.
  int FetchesOf(const std::string& ending) {
    int count = 0;
    const XmlDocument calls(server.Log());
    for (XmlFields call : XmlFields(calls).Children("call")) {
      call.Attribute("operation", [&](const std::string& path) { count += path.ends_with(ending); });
    }
    return count;
  }
};
}  // namespace

TEST_F(CourseWorld, SceneIsCorrectFromTeeToCupAndOnTheNextHole) {
  // Strong wind makes the flag stream out, which the comparison with the wind's direction further
  // down relies on.
  StartRound({.windSpeed = WindSpeed::Fast});
  ASSERT_FALSE(HasFailure());
  Photograph("world-tee");
  const auto hole = Game().ActiveHoleSession();
  // Taken now because the game will hold the next hole's data by the time the release of this one
  // is checked.
  const auto firstData = Game().activeHoleData;
  const Vector3 cup = hole->holeDef->GetRenderObjectPosition(hole->pinId).EnginePosition();
  EXPECT_LT(glm::distance(Root().pin->transform.Position(), cup), 0.1f);
  EXPECT_NEAR(Root().sunLight->gameObject->transform.EulerAngles().y, float(hole->holeDef->holeData.sun.direction),
              0.1f);
  EXPECT_TRUE(Root().shadows->avatarGround->gameObject->IsActive());
  EXPECT_TRUE(GameCamera::Instance()->BackdropRoot()->FindChild("TeeMarker"));

  const Vector3 flagWay = Flag().FindInChildren<MeshRenderer>()->WorldExtent().Center() - cup;
  // A heading of 0 points along z and 90 along x, so sine gives x and cosine gives z. The dot
  // product of 0.9 allows the flag about 25 degrees of deviation.
  const Vector2 wind(std::sin(glm::radians(hole->windDirection)), std::cos(glm::radians(hole->windDirection)));
  EXPECT_GT(glm::dot(glm::normalize(Vector2(flagWay.x, flagWay.z)), wind), 0.9f);

  PlayShot("feet=45");
  Photograph("world-chip");
  EXPECT_FALSE(GameCamera::Instance()->BackdropRoot()->FindChild("TeeMarker"));
  PlayShot("feet=6");
  Photograph("world-putt");
  EXPECT_TRUE(Root().pinController->IsTransparent());
  PlayShot("end=cup");
  ASSERT_FALSE(HasFailure());
  // The flag is moved far up and not deactivated, so its position is what tells that it is out.
  EXPECT_GT(Flag().transform.Position().y, 9000);  // taken out for the putt

  CloseCard();
  AwaitShotSetup();
  ASSERT_FALSE(HasFailure());
  // The second hole must reuse the bundles loaded for the first, so one request each is still the
  // total.
  EXPECT_EQ(FetchesOf("flags.bundle"), 1);
  EXPECT_EQ(FetchesOf("Round.bundle"), 1);
  // The old hole's heights and minimap must be given up although this test still holds its data
  // object.
  EXPECT_EQ(firstData->terrain->terrainData.Sample(100, 100), noTerrainData);
  EXPECT_FALSE(firstData->fairwayMiniMapTexture);
  EXPECT_FALSE(Root().pinController->IsTransparent());
  EXPECT_LT(glm::distance(Flag().transform.Position(), Root().pin->transform.Position()), 0.01f);

  // Weak references let the test see the parts vanish without keeping them alive itself.
  const std::vector<Weak<Component>> ballParts{Root().ballController, Root().ballTrail, Root().ballShadow};
  Root().players->RemoveAllBalls();
  world.Step();
  for (const auto& part : ballParts) EXPECT_FALSE(part);
}

TEST_F(CourseWorld, GreenPreviewRestoresTheSceneWhenClosed) {
  StartRound();
  PlayShot("feet=18");
  ASSERT_FALSE(HasFailure());
  int ends = 0;
  // The comparison is for equality, so an update that combines the end with other flags would not
  // count.
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(
      &Root(), [&](SwingMeterParameters&, int flags) { ends += flags == SwingMeterParameters::PuttViewEnd; });
  // The camera must return to exactly these values, which are compared without tolerance at the
  // end.
  const Vector3 place = Eye().Position(), forward = Eye().Forward();
  const float heading = Eye().EulerAngles().y;
  Click("ButtonPuttGreenPreviewRight");
  Await<PuttViewCommand>();
  Pass(1);
  ASSERT_FALSE(HasFailure());

  // The balls have landed, and none rolls uphill.
  const PuttGreen& green = *Root().puttGreen;
  std::vector<Vector3> landed;
  for (const auto& ball : green.Balls()) landed.push_back(ball->gameObject->transform.Position());
  ASSERT_GT(landed.size(), 2u);
  Pass(4);
  float rolled = 0;
  for (std::size_t i = 0; i < landed.size(); ++i) {
    const Vector3 now = green.Balls()[i]->gameObject->transform.Position();
    // A ball that has left the green has no surface below it, so neither height check applies.
    if (!green.SurfaceAt(now)) continue;
    EXPECT_NEAR(now.y, *green.SurfaceAt(now), 0.2f);
    EXPECT_LT(now.y, landed[i].y + 0.01f);
    rolled = std::max(rolled, glm::distance(now, landed[i]));
  }
  // Without this, balls that never move would pass the checks above.
  EXPECT_GT(rolled, 0.3f);
  Photograph("world-green-view");

  // The drag that follows happens at time scale 0, so the camera must turn without relying on game
  // time.
  SwingMeterLogic::SwingMeterPuttViewTogglePause();
  EXPECT_EQ(Clock::TimeScale(), 0);
  // The finger goes from (400, 560) to (680, 500) in 20 moves of 14 and -3. The first and last
  // steps carry the start and end of the touch.
  for (int step = 0; step <= 20; ++step) {
    using enum Touch::Phase;
    Input::InjectTouch(0, step == 0 ? Began : step == 20 ? Ended : Moved, {400 + 14 * step, 560 - 3 * step});
    world.Step(0.03);
  }
  EXPECT_GT(MathHelper::GetRelativeAngle(heading, Eye().EulerAngles().y), 30);
  Photograph("world-green-view-turned");

  // The view is ended while still paused, so closing it also has to set the time scale back to 1.
  SwingMeterLogic::SwingMeterPuttViewTerminate();
  RunUntil([&] { return !Find<PuttViewCommand>(); });
  world.Step();
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(Clock::TimeScale(), 1);
  EXPECT_EQ(Eye().Position(), place);
  EXPECT_EQ(Eye().Forward(), forward);
  EXPECT_FALSE(green.gameObject->IsActiveInTree());
  EXPECT_FALSE(Root().shadows->pinGround->gameObject->IsActive());  // as before: a transparent pin has no shadow
  EXPECT_TRUE(IsMeterReady());
}

TEST_F(CourseWorld, FrozenWorldResumesEvenInTheSameFrame) {
  GoHome();
  MobileConfigVars config = MobileConfigRepository::Vars();
  // Both quality levels are switched on so that the test doesn't depend on which one the device
  // gets. This has to happen before the round starts.
  config.graphics.lowQuality.worldRenderTextureEnabled = config.graphics.highQuality.worldRenderTextureEnabled = true;
  MobileConfigRepository::Add(config);
  StartRound();
  ASSERT_FALSE(HasFailure());
  const Camera& camera = *GameCamera::Instance()->worldCamera;
  // Nothing is drawn between the two calls. A freeze left pending would show up only after the
  // next frame, so the camera is checked after the photograph.
  WorldRenderTexture::Activate();
  WorldRenderTexture::Deactivate();
  Photograph("world-thawed", 667, 375);
  EXPECT_TRUE(camera.IsEnabled());

  WorldRenderTexture::Activate();
  Photograph("world-frozen", 667, 375);
  EXPECT_FALSE(camera.IsEnabled());
  // Here the camera must be back at once, without a frame in between.
  WorldRenderTexture::Deactivate();
  EXPECT_TRUE(camera.IsEnabled());
}

TEST_F(CourseWorld, TheArrowKeepsCloseToAFlyingBall) {
  StartRound();
  OptionsLogic::SetArrowDrawScreen(true);
  EXPECT_FALSE(Seen("indicator"));
  Swing();
  ASSERT_FALSE(HasFailure());
  const Transform& ball = Root().ball->transform;
  const Vector3 tee = ball.Position();
  RunUntil([&] { return glm::distance(tee, ball.Position()) > 60; });
  Photograph("world-arrow", 1024, 768);
  const GameObject* arrow = Seen("indicator");
  ASSERT_TRUE(arrow);
  // Arrow and ball are seen by different cameras, so both are converted to screen pixels before
  // their distance is measured.
  const Vector2 pixel(UiCamera::FindForLayer(arrow->layer)->WorldToScreen(arrow->transform.Position()));
  EXPECT_NEAR(glm::distance(pixel, Vector2(GameCamera::Instance()->worldCamera->WorldToScreen(ball.Position()))), 54,
              2);
}
