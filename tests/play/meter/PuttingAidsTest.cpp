/*
 * Plays rounds up to the green and checks what helps the player there: the preview of a putt, the
 * power band, the green view and the predicted line, along with the mark for longer shots. Touches
 * are given as a power and turned into a place on the swing meter, and have to come as began,
 * moved, ended. Results are read from the number of strokes, from the calls the server received
 * and from the objects on the screen. Walking onto the green already costs one stroke, so a
 * finished putt brings the count to 2.
 */
#include "core/util/MathHelper.h"
#include "engine/input/Input.h"
#include "engine/input/PressKey.h"
#include "engine/ui/Screen.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/UiInput.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/RoundTest.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/putt/PreviewShotCommand.h"
#include "play/aim/putt/PuttCone.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ShotResult.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"

namespace {
struct PuttingAidsTest : RoundTest {
  void WalkOntoTheGreen() {
    StartRound();
    PlayShot("feet=9");
  }
  // An object that doesn't exist counts as not shown, the same as one that is inactive or has an
  // inactive parent.
  bool IsShown(const char* name) {
    const GameObject* object = world.Root()->FindByName(name);
    return object && object->IsActiveInTree();
  }
  void Finger(Touch::Phase phase, float power) {
    // After a failure the meter may not be there, so no more touches are sent.
    if (HasFailure()) return;
    const Vector2 onMeter(Find<SwingMeterPanel>()->display->CenterRegionWorldSpace());
    // The finger has to pass the drag threshold before any power builds up. Beyond it half the
    // height of the screen is full power, so 0.5 takes a quarter of the height. Zero power stays
    // in the middle of the meter.
    const float pull = power > 0 ? UiInput::DragThreshold() + power * float(Screen::Height()) / 2 : 0;
    Input::InjectTouch(0, phase, onMeter + Vector2(0, pull));
    world.Step();
  }
  // Leaves the finger down, so a test can look at the held meter. To let go, it sends the ended
  // touch with the same power.
  void Pull(float power) {
    Finger(Touch::Phase::Began, 0);
    Finger(Touch::Phase::Moved, power);
  }
  void BeginPreview() {
    Click("ButtonPuttPreviewRight");
    Await<PreviewShotCommand>();
  }
  void AwaitEndOfPreview() {
    RunUntil([&] { return !Find<PreviewShotCommand>(); });
  }
  std::size_t Strokes() { return Game().ActivePlayerHoleSession().shotResults.size(); }
};

TEST_F(PuttingAidsTest, APreviewRollsWithoutCountingAndLeavesItsMarker) {
  WalkOntoTheGreen();
  Photograph("meter-putt");
  BeginPreview();
  Pass(0.6);
  EXPECT_TRUE(IsShown("aimerPointer") && IsShown("powerPointer"));
  Pull(0.3F);
  Photograph("meter-preview-pull");
  Finger(Touch::Phase::Ended, 0.3F);
  // Taken after the first release, because the second touch below must not move the mark.
  const float previewed = Shot().previewPower;
  RunUntil([&] { return CallsOf("ShotPreview") == 1 && !Find<ExecuteRequestCommand>(); });
  // This touch has no pull and comes after the answer of the server; it brings up the sign of a
  // miss.
  Pull(0);
  Finger(Touch::Phase::Ended, 0);
  RunUntil([&] { return IsShown("failParticle"); });
  Pass(0.25);
  Photograph("meter-preview-missed");
  AwaitEndOfPreview();
  EXPECT_EQ(Shot().previewPower, previewed) << "the mark stays where the putt was tried";

  // The one stroke is the shot that led to the green. The preview must not appear among the
  // results.
  EXPECT_EQ(Strokes(), 1U);
  EXPECT_FALSE(Shot().isPreviewShot);
  EXPECT_TRUE(IsShown("puttPreviewMarker"));
  PlayShot("feet=4");
  EXPECT_EQ(Strokes(), 2U);
}

TEST_F(PuttingAidsTest, APuttInTheMiddleOfTheBandReachesTheHole) {
  WalkOntoTheGreen();
  const Vector3 ball = Shot().startPos;
  const float feetToPin = Shot().distanceToPin;
  const Widget& band = *Seen("puttPowerBand")->Find<Widget>();
  // The band's position on the meter is turned into a power: a quarter of the screen's width
  // corresponds to 1. The position is subtracted because more power lies further towards negative
  // x.
  const float middle = float(band.Width()) / 2 - band.gameObject->transform.LocalPosition().x;
  // Held from before the putt, because the hole may be over by the time its result is read.
  const auto session = Game().activePlayerGameSession;
  PlayShot({}, middle / (float(Screen::Width()) / 4));
  const auto putt = session->GetLastShotResult();
  // The band aims a little past the pin. From 9 feet, a roll between 8.75 and 11.75 feet passes.
  EXPECT_NEAR(MathHelper::GetDistanceXY(ball, putt->trajectory.FinalPosition()), feetToPin + 1.25, 1.5);
}

TEST_F(PuttingAidsTest, ShotAtTheShotPalsMarkReachesTheAim) {
  GoHome();
  // The item has to be bought before the round starts, so that the mark is there for the first
  // approach.
  Send(New<PurchaseItemRequest>("JEX_DORAVEZ"));
  StartRound();
  PlayShot("feet=300");
  ASSERT_TRUE(IsShown("palMark"));
  // A copy, as the shot's aim may change once the ball has come to rest.
  const Vector3 aim = Shot().aimPos;
  const auto session = Game().activePlayerGameSession;
  // The mark lies at a negative x, hence the sign: one at an eighth of the screen's width to the
  // left means a power of 0.5.
  PlayShot({}, -Seen("palMark")->transform.LocalPosition().x / (float(Screen::Width()) / 4));
  EXPECT_LT(MathHelper::GetDistanceXY(aim, session->GetLastShotResult()->trajectory.FinalPosition()), 20);
  EXPECT_FALSE(IsShown("palMark")) << "a putt has another aid";
}

TEST_F(PuttingAidsTest, PuttBegunBeforeTheGreenViewOpensContinues) {
  WalkOntoTheGreen();
  Click("Button_Camera_RotateLeft");
  AwaitShotSetup();
  Click("ButtonPuttGreenPreviewRight");
  ASSERT_FALSE(GameLogic::IsInAdvancedPuttingView()) << "the green view should wait for its map";
  // The pull begins while the green view is still waiting. From here on the swing has precedence,
  // and the view must not open under the player's finger.
  Pull(0.5F);
  Pass(1);
  EXPECT_FALSE(GameLogic::IsInAdvancedPuttingView());
  // The result has to be ordered before the tap that completes the swing.
  server.OrderShot("feet=4");
  Finger(Touch::Phase::Ended, 0.5F);
  TapInMiddle();
  AwaitBallAtRest();
  EXPECT_EQ(Strokes(), 2U);
}

TEST_F(PuttingAidsTest, RepeatedPressesStillOpenTheGreenView) {
  WalkOntoTheGreen();
  Click("Button_Camera_RotateLeft");
  AwaitShotSetup();
  Click("ButtonPuttGreenPreviewRight");
  // The second press comes before the view has opened and must not cancel the first. Once it is
  // open, a press closes it, as the third one below does.
  Click("ButtonPuttGreenPreviewRight");
  RunUntil([] { return GameLogic::IsInAdvancedPuttingView(); });
  Pass(0.5);
  Click("ButtonPuttGreenPreviewRight");
  RunUntil([&] { return !GameLogic::IsInAdvancedPuttingView() && IsMeterReady(); });
  EXPECT_TRUE(Seen("NotebookButton")->Find<Button>()->IsEnabled());
}

TEST_F(PuttingAidsTest, SwitchingToAnotherClubHidesThePuttingAids) {
  WalkOntoTheGreen();
  // A reference to the live transform, so the last comparison reads the scale after the view has
  // been left.
  const Transform& aimer = RenderObjectController::Instance()->aimPanel->gameObject->transform;
  const float size = aimer.LocalScale().x;
  Click("ButtonPuttGreenPreviewRight");
  Click("ButtonPutterSelection");
  PressBack();
  EXPECT_FALSE(Seen("SwingSlider")) << "nobody putts in this view";
  Click("ButtonPauseRight");
  // Pausing stops the game clock. Leaving the green view has to start it again, even though nobody
  // pressed pause a second time.
  EXPECT_EQ(Clock::TimeScale(), 0);
  // Changes the swing while the view for putting is open, so that leaving it has to take away the
  // putting buttons as well.
  ClubLogic::MatchClubToSwingType(SwingType::Chip);
  Click("ButtonPuttGreenPreviewRight");
  AwaitShotSetup();
  EXPECT_EQ(Clock::TimeScale(), 1);
  EXPECT_FLOAT_EQ(aimer.LocalScale().x, size);
  EXPECT_FALSE(IsShown("ButtonPuttPreviewRight") || IsShown("ButtonPuttGreenPreviewRight"));
}

TEST_F(PuttingAidsTest, TheMenuEndsASwingAndLeavesEverythingReadyForTheNext) {
  WalkOntoTheGreen();
  const auto pressBack = [&] {
    // Steps a single frame, so the checks see the state directly after the key and not after a
    // longer wait.
    PressKey(KeyCode::Escape);
    world.Step();
  };
  Click("Button_Camera_RotateLeft");
  Pull(0.5F);
  // Enough time for the camera to finish turning while the finger is still down.
  Pass(2);
  EXPECT_TRUE(Find<HUDCommand>()->IsInputLocked()) << "a new view should not unlock the controls during a swing";
  Finger(Touch::Phase::Ended, 0.5F);
  ASSERT_TRUE(Find<SwingMeterPanel>()->IsSwinging());
  pressBack();
  EXPECT_FALSE(Find<SwingMeterPanel>()->IsSwinging()) << "opening the menu should end the swing";
  Pass(0.5);
  // The first press opened the menu and ended the swing; this one closes it and gives the controls
  // back.
  pressBack();
  AwaitShotSetup();
  EXPECT_TRUE(Seen("SwingSlider"));
  EXPECT_FALSE(Find<HUDCommand>()->IsInputLocked());
  EXPECT_EQ(Strokes(), 1U);
}

TEST_F(PuttingAidsTest, FailedPreviewCanBeRepeated) {
  WalkOntoTheGreen();
  BeginPreview();
  server.Fault("operation=ShotPreview&kind=errorCode&value=1072");
  Pull(0.5F);
  Finger(Touch::Phase::Ended, 0.5F);
  CloseDialog();
  AwaitEndOfPreview();
  // A failed request is not a missed putt, and without a result there is no place for a marker.
  EXPECT_FALSE(IsShown("failParticle") || IsShown("puttPreviewMarker"));

  BeginPreview();
  const int strength = Shot().puttDefsIndex;
  Click("ButtonArrowLeft");
  // The left arrow moves to the next stronger putt, so the strength can still be changed during a
  // preview.
  EXPECT_EQ(Shot().puttDefsIndex, strength + 1);
  Click("ButtonPutterSelection");
  EXPECT_FALSE(Shot().isPreviewShot) << "opening the club selection should end the preview";
  PressBack();
  PlayShot("feet=4");
  EXPECT_EQ(Strokes(), 2U);
}

TEST_F(PuttingAidsTest, PredictedLineFollowsTheStrengthAndHidesOnErrors) {
  // The client comes first, because the setting on the next line belongs to its session and has to
  // be in place before the round.
  StartClient();
  ClientSession::Instance().forceEnablePuttVisualization = true;
  WalkOntoTheGreen();
  Pull(0.605F);
  Await<PuttCone>();
  Pass(1);
  Photograph("meter-predicted-line");
  // Holding the pull for a second must not ask again while nothing has changed.
  EXPECT_EQ(CallsOf("ShotPreview"), 1);

  server.Fault("operation=ShotPreview&kind=errorCode&value=3094&times=0");
  const float power = Shot().power;
  ClubLogic::PuttStrength(false);
  // The power is the same as before, so the new requests can come only from the change of
  // strength.
  ASSERT_EQ(Shot().power, power);
  RunUntil([&] { return CallsOf("ShotPreview") == 4; });
  // The first line took one call and the failed one three more. The wait shows that no further try
  // follows.
  Pass(5);
  EXPECT_FALSE(Find<PuttCone>()) << "the line of the weaker putt is gone";
  EXPECT_EQ(CallsOf("ShotPreview"), 4) << "three tries";
}
}  // namespace
