#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/model/AvatarGameController.h"
#include "core/util/MathHelper.h"
#include "data/MediaProvider.h"
#include "menu/TopHomeMenuPanel.h"
#include "play/RoundTest.h"
#include "play/shot/ShotParameters.h"
#include "play/world/course/HoleData.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"
#include "shop/equipment/models/ClubAsset.h"
#include "state/game/GameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
struct FigureOnTheCourse : RoundTest {
  static AvatarGameController& Golfer() { return *RenderObjectController::Instance()->avatarController; }
  // Distance of the hips to the right of the line from the ball to the aim.
  static float Side() {
    return Golfer()
        .gameObject->transform.InverseTransformPoint(Golfer().GetAvatarSkeleton()->rootBone->transform.Position())
        .x;
  }
};
}  // namespace

TEST_F(FigureOnTheCourse, HitsTheBallAtContactAndReturnsToTheHomeScreen) {
  StartRound();
  const Vector3 tee = MathHelper::JexToEnginePosition(Shot().startPos);
  EXPECT_LT(glm::distance(Golfer().gameObject->transform.Position(), tee), 0.001);
  EXPECT_LT(Side(), -2);
  Photograph("figure-tee");
  OptionsLogic::SetAvatarHandedness(true);
  EXPECT_GT(Side(), 2);
  OptionsLogic::SetAvatarHandedness(false);

  const AvatarAnimationController& moves = *Golfer().GetAnimationController();
  const Transform& ball = RenderObjectController::Instance()->ball->transform;
  server.OrderShot("feet=9");
  Swing();
  RunUntil([&] { return glm::distance(ball.Position(), tee) > 1; });
  EXPECT_TRUE(moves.madeContact && moves.IsInDownswing());
  AwaitBallAtRest();
  EXPECT_EQ(moves.GetCurrentState(), AvatarAnimationController::State::Idle_Putt);
  EXPECT_TRUE(Golfer().IsTransparent());
  Photograph("figure-putt");

  for (const char* button : {"ButtonMenu", "mainMenuButton", "ButtonConfirm"}) Click(button);
  Await<TopHomeMenuPanel>();
  Pass(1);
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE((*AvatarDisplayCommand::instance)->IsShowing());
  EXPECT_TRUE((*AvatarManager::avatarController)->gameObject->FindInChildren<ClubAsset>());
  EXPECT_EQ(world.Root()->FindAllInChildren<AvatarSkeletonAsset>(GameObject::Search::All).size(), 1U);
}

// Depending on the handedness, the golfer stands above or below the ball.
TEST_F(FigureOnTheCourse, StandsOnTheSlopeBesideTheBall) {
  StartRound({.holes = "hole_4"});
  PlayShot("surface=Sand");
  const Terrain& ground = *Game().activeHoleData->terrain;
  for (const bool isLeftHanded : {false, true}) {
    OptionsLogic::SetAvatarHandedness(isLeftHanded);
    Pass(0.1);
    Photograph(isLeftHanded ? "figure-slope-left" : "figure-slope");
    for (const char* ankle : {"ankle_L", "ankle_R"}) {
      const Vector3 place = Golfer().GetAvatarSkeleton()->FindBoneByNameSubstr(ankle)->transform.Position();
      EXPECT_NEAR(place.y - ground.GetSmoothElevation(place), 0.3, 0.2) << ankle << (isLeftHanded ? ", left" : "");
    }
  }
}

TEST_F(FigureOnTheCourse, ShotsCanBePlayedIfTheFigureFailsToLoad) {
  StartClient();
  const std::string url = MediaProvider::GetTabletMediaBundleUrl("avatars/female.bundle").substr(server.Http().size());
  server.Fault("kind=status&value=404&times=0&operation=" + url.substr(0, url.find('?')));
  StartRound();
  EXPECT_FALSE(Golfer().GetAvatarSkeleton());
  PlayShot("feet=9");
  EXPECT_NEAR(Shot().distanceToPin, 9, 1);
}
