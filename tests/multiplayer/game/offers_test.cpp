#include "core/terms/GreenSpeed.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Rect.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/Widget.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/api/game/GameSetupRequest.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "progression/rewards/GoalsAchievementsNotificationCommand.h"

namespace {
struct OffersOnTheTee : LiveMatchTest {
  // In pixels of the screen
  Rect AreaOf(const std::string& name) {
    const GameObject& object = *Seen(name);
    const auto corners = object.Find<Widget>()->WorldCorners();
    const UiCamera& camera = *UiCamera::FindForLayer(object.layer);
    return {camera.WorldToScreen(corners[0]), camera.WorldToScreen(corners[2])};
  }
  void ExpectApart(const std::string& one, const std::string& other) {
    const Rect a = AreaOf(one), b = AreaOf(other);
    EXPECT_TRUE(a.max.x <= b.min.x || b.max.x <= a.min.x || a.max.y <= b.min.y || b.max.y <= a.min.y)
        << one << " and " << other;
  }
};
}  // namespace

// A short hole, the last shot with a ball, and three others: the screen is never fuller.
TEST_F(OffersOnTheTee, LeaveEachOtherAndTheChatRoom) {
  StartClient("Wynn", "lastball1");
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow", "Okoro", "Pia"}, setup);
  AwaitShotSetup();
  RunUntil([&] { return Seen("ButtonHIO") && Seen("PurchaseBall_ButtonBuy"); });
  Pass(1);
  Photograph("match-offers");
  for (const char* other : {"PurchaseBall_ButtonBuy", "PurchaseBall_ButtonClose", "ButtonChat"}) {
    ExpectApart("ButtonHIO", other);
  }
}

// The wind takes most room on the board, and no pin stands further to the left.
TEST_F(OffersOnTheTee, LeaveTheGreenInSightOnAFlatPhoneAlsoWhenNewsCome) {
  StartRound({.holes = "hole_3", .pinId = "Medium", .windSpeed = WindSpeed::Fast});
  RunUntil([&] { return Seen("ButtonHIO"); });
  GoalsAchievementsNotificationCommand::Create(nullptr, EventCode::GoalUpdateEvent, "")->Run();
  Pass(1);
  Photograph("offers-flat", 1600, 720);
  const Vector2 pin(GameCamera::Instance()->worldCamera->WorldToScreen(CameraLogic::GetPinPosition()));
  constexpr float halfOfMarker = 30;
  EXPECT_LT(AreaOf("leftAnchorPlayTween").max.x, pin.x - halfOfMarker);
  ExpectApart("prompt", "place");
}
