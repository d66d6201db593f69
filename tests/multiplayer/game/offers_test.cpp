/*
 * Plays matches against the server and checks where the offers shown before a shot lie on the
 * screen. AreaOf and ExpectApart compare the screen rectangles of two named objects, while
 * ExpectShotInSight asks the UI what a click at the ball, the hole or the aim would hit. Positions
 * are read from whatever is on view at that moment, so the tests first wait for an offer and let
 * the layout settle before they measure.
 */
#include "core/terms/GreenSpeed.h"
#include "core/util/MathHelper.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Rect.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/Widget.h"
#include "engine/ui/touch/UiInput.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/api/game/GameSetupRequest.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "progression/rewards/GoalsAchievementsNotificationCommand.h"

namespace {
struct OffersOnTheTee : LiveMatchTest {
  // In pixels of the screen
  Rect AreaOf(const std::string& name) {
    // The object has to be on view already, because the result is dereferenced at once. Callers
    // therefore wait for it with RunUntil or Pass.
    const GameObject& object = *Seen(name);
    const auto corners = object.Find<Widget>()->WorldCorners();
    const UiCamera& camera = *UiCamera::FindForLayer(object.layer);
    // Corners 0 and 2 are opposite each other and become min and max, which is the order
    // ExpectApart relies on.
    return {camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2])};
  }
  // No widget may take clicks that are meant for the course, not even the margin of an offer.
  void ExpectShotInSight() {
    const Camera& camera = *GameCamera::Instance()->worldCamera;
    const Vector3 ball = RenderObjectController::Instance()->ball->transform.Position();
    // The aim is kept in other coordinates than the ball and the pin, so it is converted before
    // the camera projects it.
    const Vector3 pin = CameraLogic::GetPinPosition(), aim = MathHelper::JexToEnginePosition(Shot().aimPos);
    for (const auto& [name, place] : {std::pair("ball", ball), std::pair("hole", pin), std::pair("aim", aim)}) {
      // Null means that the point hits no UI. Objects inside the aim panel are allowed there. The
      // message can use over->name because it is built only on failure, and the check fails only
      // if `over` is set.
      const GameObject* over = UiInput::At(Vector2(camera.WorldToScreen(place)));
      EXPECT_TRUE(!over || over->FindInParents<AimPanel>()) << over->name << " should not cover the " << name;
    }
  }
  void ExpectApart(const std::string& one, const std::string& other) {
    const Rect a = AreaOf(one), b = AreaOf(other);
    // One gap on either axis is enough, and touching edges count as apart: 100 to 200 and 200 to
    // 300 pass, since 200 <= 200.
    EXPECT_TRUE(a.max.x <= b.min.x || b.max.x <= a.min.x || a.max.y <= b.min.y || b.max.y <= a.min.y)
        << one << " should not overlap " << other;
  }
};
}  // namespace

// A short hole, the last shot with a ball, and three opponents: the screen is never fuller.
TEST_F(OffersOnTheTee, DoNotOverlapEachOtherOrTheChat) {
  StartClient("Wynn", "lastball1");
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow", "Okoro", "Pia"}, setup);
  AwaitShotSetup();
  // Both offers must be there before they are compared, as AreaOf needs each object on view.
  RunUntil([&] { return Seen("ButtonHIO") && Seen("PurchaseBall_ButtonBuy"); });
  Pass(1);
  Photograph("match-offers");
  for (const char* other : {"PurchaseBall_ButtonBuy", "PurchaseBall_ButtonClose", "ButtonChat"}) {
    ExpectApart("ButtonHIO", other);
  }
  const auto news = GoalsAchievementsNotificationCommand::Create(nullptr, EventCode::GoalUpdateEvent, "");
  news->Run();
  RunUntil([&] { return !Seen("PurchaseBall_ButtonBuy"); });  // the offer makes way
  EXPECT_TRUE(Seen("ButtonHIO"));
  // Ending the notification is what lets the ball offer return; nothing is clicked for it.
  news->Destroy();
  RunUntil([&] { return Seen("PurchaseBall_ButtonBuy"); });
}

TEST_F(OffersOnTheTee, BallOfferNeverCoversTheBallHoleOrAim) {
  StartClient("Wynn", "lastball1");
  StartRound();
  const auto expectInSight = [&](const std::string& shot) {
    RunUntil([&] { return Seen("PurchaseBall_ButtonBuy"); });
    // The ratios are about 1.78, 2.22 and 1.33, so the layout is tried on a very wide and on a
    // nearly square screen.
    for (const auto& [width, height] : {std::pair(1334, 750), std::pair(1600, 720), std::pair(1024, 768)}) {
      SCOPED_TRACE(shot + " " + std::to_string(width));
      Screen::SetSize(width, height);
      Pass(0.5);
      ExpectShotInSight();
    }
  };
  expectInSight("tee");
  for (const char* order : {"feet=300", "feet=20"}) {
    PlayShot(order);
    Click("BuyAgainButton");
    expectInSight(order);
  }

  PlayShot("feet=8");
  Click("BuyAgainButton");
  // The last check left the screen at 1024 by 768.
  Screen::SetSize(1600, 720);
  int loads = 0, waits = 0;
  Find<MinimapCommand>()->onMapCoverageLoaded.Add(world.Root(), [&] { ++loads; });
  const auto turnView = [&] {
    // Noted before the click, so that a load that ends during the click still counts.
    const int before = loads;
    Click("Button_Camera_RotateRight");
    RunUntil([&] { return loads > before; });
    Pass(0.5);
  };
  for (int turn = 1; turn < 7; ++turn) {
    SCOPED_TRACE("turn " + std::to_string(turn));
    turnView();
    ExpectShotInSight();
    // Counts the views without the offer. ExpectShotInSight alone can't tell whether the offer has
    // moved aside or was never in the way.
    waits += !Seen("PurchaseBall_ButtonBuy");
  }
  // At least one of the six turns must bring a view in which the offer waits, or the turns would
  // have proved little.
  EXPECT_GT(waits, 0);
  Click("Button_Camera_Reset");
  RunUntil([&] { return Seen("PurchaseBall_ButtonBuy"); });

  while (!HasFailure() && Seen("PurchaseBall_ButtonBuy")) turnView();
  // The loop above ends when the offer is hidden, or early after a failed check, so this click
  // asks for the offer in a view where it stays away by itself.
  Click("BuyAgainButton");
  RunUntil([&] { return Seen("PurchaseBall_ButtonBuy"); });  // the offer opens when the player asks for it
}

// The board is widest in a strong wind, and no pin stands farther to the left.
TEST_F(OffersOnTheTee, HoleInOneOfferDoesNotCoverPinOrNotification) {
  StartRound({.holes = "hole_3", .pinId = "Medium", .windSpeed = WindSpeed::Fast});
  RunUntil([&] { return Seen("ButtonHIO"); });
  GoalsAchievementsNotificationCommand::Create(nullptr, EventCode::GoalUpdateEvent, "")->Run();
  Pass(1);
  Photograph("offers-flat", 1600, 720);
  const Vector2 pin(GameCamera::Instance()->worldCamera->WorldToScreen(CameraLogic::GetPinPosition()));
  // The marker is taken to reach 30 pixels to each side: with the pin at x = 700, the board has to
  // end before 670.
  constexpr float halfOfMarker = 30;
  EXPECT_LT(AreaOf("leftAnchorPlayTween").max.x, pin.x - halfOfMarker);
  ExpectApart("prompt", "place");
}
