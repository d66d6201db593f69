#include "avatar/FigureTest.h"
#include "avatar/model/AvatarAnimationController.h"
#include "avatar/model/PinHiding.h"
#include "engine/draw/MeshRenderer.h"
#include "engine/draw/RenderTarget.h"
#include "engine/scene/WorldTemplate.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/models/ClubAsset.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
using FigureState = AvatarAnimationController::State;
using BlockMode = AvatarGameController::BlockMode;

struct SwingKind {
  SwingType type;
  const char* clubClass;
  FigureState idle;
};
constexpr SwingKind swingKinds[] = {
    {SwingType::Full, "Driver", FigureState::Idle_Full}, {SwingType::Punch, "Iron", FigureState::Idle_Close},
    {SwingType::Flop, "SW", FigureState::Idle_Flop},     {SwingType::Pitch, "PW", FigureState::Idle_Pitch},
    {SwingType::Chip, "PW", FigureState::Idle_Chip},     {SwingType::Putt, "P", FigureState::Idle_Putt}};

// The ball lies on the origin, and the aim is along +z.
struct Swinging : FigureTest {
  void Begin(const Player& player) {
    if (golfer) golfer->gameObject->DestroyNow();
    golfer = MakeGolfer(player);
    golfer->SetPlayerGameSession(session);
    moves = golfer->GetAnimationController();
  }
  void Address(const SwingKind& kind, bool isLeftHanded = false) {
    OptionsLogic::SetAvatarHandedness(isLeftHanded);
    shot.swingType = kind.type;
    shot.clubId = ClubOfClass(kind.clubClass);
    shot.aimPos = {0, -100, 0};
    golfer->SetupShot(shot);
  }
  void Pass(int frames) {
    while (frames-- > 0) world.Step();
  }
  void Raise(float power) {
    moves->SetBackswingPower(power);
    Pass(24);
  }
  // Distance from the ball's surface to the nearest vertex of the club's head.
  float HeadToBall() const {
    float nearest = 1e9f;
    for (const auto* part : golfer->FindClub(shot.clubId)->Find<ClubAsset>()->head->FindAllInChildren<MeshRenderer>()) {
      for (const Vector3& corner : part->mesh->Data().positions) {
        nearest = std::min(nearest, glm::distance(part->gameObject->transform.TransformPoint(corner), {0, 0.07f, 0}));
      }
    }
    return std::abs(nearest - 0.07f);
  }

  PlayerGameSession session;
  ShotParameters& shot = *session.shotParameters;
  Ref<AvatarGameController> golfer;
  AvatarAnimationController* moves = nullptr;
};
}  // namespace

TEST_F(Swinging, ClubMeetsTheBallForEverySwingBodyAndHand) {
  constexpr float inch = 1 / 12.0f;
  for (const Player* player : {&man, &woman}) {
    Begin(*player);
    for (const bool isLeftHanded : {false, true}) {
      for (const SwingKind& kind : swingKinds) {
        SCOPED_TRACE(NameOf(kind.idle) + (isLeftHanded ? " left " : " right ") + (player == &man ? "man" : "woman"));
        Address(kind, isLeftHanded);
        EXPECT_EQ(moves->GetCurrentState(), kind.idle);
        EXPECT_LT(HeadToBall(), inch);
        const float side = golfer->GetAvatarSkeleton()->rootBone->transform.Position().x;
        EXPECT_GT(isLeftHanded ? side : -side, 1.5f);
        Raise(1);
        EXPECT_GT(HeadToBall(), 0.8f);
        golfer->PlayDownswing();
        Pass(17);
        EXPECT_FALSE(moves->madeContact);
        world.Step(1 / 60.0 + 1e-5);
        EXPECT_TRUE(moves->madeContact);
        EXPECT_LT(HeadToBall(), inch);
      }
    }
  }
}

TEST_F(Swinging, FigureFollowsShotSettingsAndSwingMeter) {
  using Flags = ShotParameters::EventFlags;
  Begin(woman);
  Address(swingKinds[0]);
  golfer->BeginShotSetup(shot);
  const std::string driver = std::exchange(shot.clubId, ClubOfClass("Iron"));
  shot.aimPos = {50, 0, 20};
  shot.NotifyChanges(Flags::ClubId | Flags::AimPos);
  EXPECT_EQ(moves->GetCurrentState(), FigureState::Idle_Close);
  EXPECT_NEAR(golfer->gameObject->transform.Forward().x, 1, 1e-4);
  EXPECT_TRUE(golfer->FindClub(shot.clubId)->IsActive() && !golfer->FindClub(driver)->IsActive());

  session.swingMeterParameters->NotifyChanges(SwingMeterParameters::Active);
  Pass(10);
  shot.swingType = SwingType::Chip;
  shot.power = 50;
  shot.NotifyChanges(Flags::SwingType | Flags::Power);
  Pass(1);
  const float early = HeadToBall();
  Pass(20);
  EXPECT_EQ(moves->GetCurrentState(), FigureState::Backswing_Close);
  EXPECT_GT(HeadToBall(), early + 1);

  // At half power the downswing has half as far to go.
  golfer->PlayDownswing();
  const auto contact = golfer->StartRoutine(golfer->WaitForDownSwing(BlockMode::Contact));
  const auto end = golfer->StartRoutine(golfer->WaitForDownSwing(BlockMode::Complete));
  session.swingMeterParameters->NotifyChanges(SwingMeterParameters::Inactive);
  Pass(8);
  EXPECT_FALSE(contact->HasEnded());
  Pass(2);
  EXPECT_TRUE(contact->HasEnded() && !end->HasEnded());
  Pass(52);
  EXPECT_TRUE(end->HasEnded());
  EXPECT_EQ(moves->GetCurrentState(), FigureState::Idle_Close);

  golfer->EndShotSetup();
  shot.NotifyChanges(Flags::SwingType);
  EXPECT_EQ(moves->GetCurrentState(), FigureState::Idle_Close);
}

TEST_F(Swinging, HiddenFigureDoesNotDelayTheShot) {
  const auto waiter = GameObject::Create("waiter")->Add<Component>();
  Begin(man);
  Address(swingKinds[0]);
  Raise(1);
  golfer->PlayDownswing();
  const auto contact = waiter->StartRoutine(golfer->WaitForDownSwing(BlockMode::Contact));
  golfer->SetVisible(false);
  Pass(1);
  EXPECT_TRUE(contact->HasEnded());

  golfer = WorldTemplate::Open<AvatarGameController>("RenderObjects/Avatar", nullptr);
  golfer->SetAvatarSkeleton(nullptr);
  Address(swingKinds[0]);
  golfer->PlayDownswing();
  golfer->SetTransparent(true);
  for (const BlockMode mode : {BlockMode::Contact, BlockMode::Complete}) {
    EXPECT_TRUE(waiter->StartRoutine(golfer->WaitForDownSwing(mode))->HasEnded());
  }
}

TEST(AvatarSwingAnimation, TheDownswingStartsLaterAfterALowerBackswing) {
  const AvatarSwingAnimation swing{.contactPointTime = 0.75f, .totalSwingTime = 1.2f};
  EXPECT_FLOAT_EQ(swing.DownswingStart(1), 0);
  EXPECT_FLOAT_EQ(swing.DownswingStart(0.5f), 0.54f);
  EXPECT_FLOAT_EQ(swing.DownswingStart(0.1f), 0.89f);
  EXPECT_EQ(AvatarSwingAnimation().DownswingStart(0.5f), 0);
}

TEST(PinHiding, HappensOnlyIfThePinIsNearAndBehindTheFigure) {
  World world;
  const auto camera = GameObject::Create("camera")->Add<Camera>();
  camera->target = New<RenderTarget>(800, 600);
  camera->gameObject->transform.SetPosition({0, 4, -12});
  const auto figure = GameObject::Create("figure");
  const auto hides = [&](const Vector3& pin, bool isLeftHanded) {
    return PinHiding().Holds(*camera, figure->transform, isLeftHanded, pin);
  };
  EXPECT_TRUE(hides({0, 0, 33}, false));
  EXPECT_FALSE(hides({0, 0, 33.1f}, false));
  EXPECT_TRUE(hides({-6, 0, 20}, false) && !hides({-6, 0, 20}, true));
  EXPECT_TRUE(hides({6, 0, 20}, true) && !hides({6, 0, 20}, false));
  EXPECT_FALSE(hides({-3, 0, 4}, false));  // the aim misses the pin
  camera->gameObject->transform.SetLocalEulerAngles({23.1f, 0, 0});
  EXPECT_FALSE(hides({0, 0, 20}, false));
}

// Shows eight frames of each kind of swing: swings-right.png from behind the ball, swings-left.png from in front of the
// figure.
TEST_F(Swinging, CanBeSeen) {
  for (const bool isLeftHanded : {false, true}) {
    Begin(isLeftHanded ? woman : man);
    PictureSheet sheet(230, 240, 8, 6);
    if (isLeftHanded) {
      sheet.Aim({-16, 5, 0}, {2.5f, 3.7f, 0}, 28);
    } else {
      sheet.Aim({-1, 5, -18}, {-2.3f, 3.7f, 0}, 28);
    }
    for (const SwingKind& kind : swingKinds) {
      Address(kind, isLeftHanded);
      const Picture address = sheet.Add();
      Raise(0.35f);
      sheet.Add();
      Raise(1);
      EXPECT_NE(sheet.Add(), address);
      golfer->PlayDownswing();
      for (const int frames : {12, 6, 5, 9, 28}) {
        Pass(frames);
        sheet.Add();
      }
    }
    sheet.Save(isLeftHanded ? "swings-left" : "swings-right");
  }
}
