/*
 * Drives the aimer in a running round with injected touches, and compares screen positions, label
 * texts, materials and painted pixels. The helpers project the current aim onto the screen, so a
 * drag can be checked in the pixels in which the finger moves. To drag, the finger must come down
 * on the sign beside the aim point and not on the point itself. The second test has the server end
 * shots at chosen distances, and follows the mode and visibility of the grid.
 */
#include <fstream>

#include "Paths.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/input/Input.h"
#include "play/RoundTest.h"
#include "play/aim/aimer/AimArc.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/options/OptionsLogic.h"

namespace {
struct Aiming : RoundTest {
  static RenderObjectController& Objects() { return *RenderObjectController::Instance(); }
  // The shot keeps its aim in course coordinates, which must be converted before the camera can
  // project them.
  static Vector2 AimPixel() {
    return GameCamera::Instance()->worldCamera->WorldToScreen(MathHelper::JexToEnginePosition(Shot().aimPos));
  }
  static const MeshRenderer& Arc() { return *Objects().aimArc->gameObject->Find<MeshRenderer>(); }

  // One step of the world for each touch keeps a press and its release from falling into the same
  // frame.
  void Finger(Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    world.Step();
  }
  // Works only after Photograph has written a picture of the same name.
  static Picture ReadPhotograph(const std::string& name) {
    std::ifstream file(buildFolder / "pictures" / (name + ".png"), std::ios::binary);
    return Picture::Decode(std::string(std::istreambuf_iterator<char>(file), {}));
  }
  // Presses the sign, which stands to the right of the aim point and above it, as screen y grows
  // upwards. The finger stays down until the caller ends the touch, and the returned pixel is the
  // origin for further moves.
  Vector2 Grab() {
    const Vector2 sign = AimPixel() + Vector2(55, 85);
    Finger(Touch::Phase::Began, sign);
    return sign;
  }
};
}  // namespace

TEST_F(Aiming, TheAimerFollowsADragAndADoubleTapAndShowsItsArcWhilePressed) {
  StartRound();
  ASSERT_FALSE(HasFailure());
  const Camera& camera = *GameCamera::Instance()->worldCamera;
  EXPECT_GT(camera.WorldToScreen(Objects().ball->transform.Position()).y, 180) << "the controls cover the ball";
  const std::string distance = Objects().aim->FindByName("distanceLabel")->Find<Label>()->Text();
  const Vector2 start = AimPixel(), finger = Grab();
  EXPECT_TRUE(Arc().IsEnabled());

  // The first move only records the grip, and releasing undoes the last one.
  for (const float way : {20.0f, 60.0f, 70.0f}) Finger(Touch::Phase::Moved, finger + Vector2(way, -way / 2));
  // The grip was recorded at 20, so the aim has moved 70 - 20 = 50 pixels to the right and half as
  // far down.
  EXPECT_LT(glm::distance(AimPixel(), start + Vector2(50, -25)), 3);
  Finger(Touch::Phase::Ended, finger + Vector2(70, -35));
  // Without the last move, from 60 to 70, there remain 60 - 20 = 40 pixels. A finger that slips
  // while it is lifted thus doesn't spoil the aim.
  EXPECT_LT(glm::distance(AimPixel(), start + Vector2(40, -20)), 3);
  EXPECT_NE(Objects().aim->FindByName("distanceLabel")->Find<Label>()->Text(), distance);
  EXPECT_FALSE(Arc().IsEnabled());

  Pass(0.5);  // taps right after a swing don't move the aim
  const Vector2 ground(420, 380);
  for (int tap = 0; tap < 2; ++tap) {
    // Runs before both taps, so it also proves that the first tap alone leaves the aim where it
    // was.
    EXPECT_GT(glm::distance(AimPixel(), ground), 50);
    Finger(Touch::Phase::Began, ground);
    Finger(Touch::Phase::Ended, ground);
  }
  EXPECT_LT(glm::distance(AimPixel(), ground), 6);

  // This finger is not lifted again, because the arc is shown only while the sign is pressed.
  Grab();
  const Material* inRange = Arc().materials.at(0);
  // A factor above 1 extrapolates: the aim lands 40 percent beyond the default distance.
  Shot().aimPos = glm::mix(Shot().startPos, Shot().defaultAimPos, 1.4f);
  // Writing the field tells nobody, so the change has to be announced before the arc can react to
  // it.
  Shot().NotifyChanges(ShotParameters::EventFlags::AimPos);
  world.Step();
  EXPECT_NE(Arc().materials.at(0), inRange);
  Photograph("aimer-out-of-range", 667, 375);

  // On a low screen, the sign hangs below the aim point. The ground there is nearer to the camera, but must not cover
  // the sign.
  Photograph("aimer-on-flat-screen", 1600, 720);
  const Picture seen = ReadPhotograph("aimer-on-flat-screen");
  const auto corners = Objects().aim->FindByName("aimerRoot")->Find<Widget>()->WorldCorners();
  // Corner 0 is the lower left and corner 2 the upper right. These pixels fit the picture only
  // while the screen keeps the size of the last photograph.
  const Vector2 low(camera.WorldToScreen(corners[0])), high(camera.WorldToScreen(corners[2]));
  EXPECT_LT(low.y, AimPixel().y);
  const auto beside = [&](float height) {  // beside the sign's text
    const Vector2 at(low.x + 0.3F * (high.y - low.y), std::lerp(low.y, high.y, height));
    // Rows of a picture count from the top, but screen y counts from the bottom.
    return seen.At(int(at.x), seen.Height() - int(at.y));
  };
  // One sample lies in the lower half of the sign and one in the upper half. Ground painted over
  // the lower half would change its green.
  EXPECT_NEAR(beside(0.25F).g, beside(0.75F).g, 0.05F);
}

TEST_F(Aiming, GridAppearsForPuttsAndWhileAimingApproaches) {
  using enum AimGridController::GridMode;
  StartRound();
  ASSERT_FALSE(HasFailure());
  const AimGridController& controller = *Objects().aimGridController;
  const AimGrid& grid = *Objects().aimGrid;
  EXPECT_EQ(controller.CurrentGridMode(), None);

  PlayShot("feet=110");
  ASSERT_FALSE(HasFailure());
  // Either mode will do, as the test is about a grid that shows only while the sign is held.
  EXPECT_THAT(controller.CurrentGridMode(), testing::AnyOf(Approach, Chip));
  EXPECT_EQ(grid.Alpha(), 0);
  const Vector2 finger = Grab();
  EXPECT_EQ(grid.Alpha(), 1);
  Finger(Touch::Phase::Ended, finger);
  EXPECT_EQ(grid.Alpha(), 0);
  OptionsLogic::Options().approachGridEnabled.Set(false);
  // The mode is worked out directly from the shot here, without waiting for the controller to
  // update.
  EXPECT_EQ(AimGridController::GetGridMode(&Shot()), None);

  PlayShot("feet=16");
  ASSERT_FALSE(HasFailure());
  // The option for approaches is still off, so this also shows that it leaves the putting grid
  // alone.
  EXPECT_EQ(controller.CurrentGridMode(), Putt);
  EXPECT_TRUE(grid.PipsVisible());
  const Bounds covered = grid.gameObject->Find<MeshRenderer>()->WorldExtent();
  // Compares on the ground plane only, with the world's z as the second coordinate, so heights
  // play no part.
  const Rect area{{covered.min.x, covered.min.z}, {covered.max.x, covered.max.z}};
  for (const Vector3& place :
       {MathHelper::JexToEnginePosition(Shot().startPos), Objects().hole->transform.Position()}) {
    EXPECT_TRUE(area.Contains({place.x, place.z}));
  }
  Photograph("grid-putt", 667, 375);  // draws the shaders of aimer, line and grid, which log their errors
}
