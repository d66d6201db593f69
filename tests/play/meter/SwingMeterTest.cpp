/*
 * Plays whole swings on the meter through injected touches and frame steps, then checks the shot,
 * the meter's events and the places of its widgets. A swing is a pull that sets the power, a
 * release that starts the bar, and a tap that sets the accuracy. The fixture opens a fresh meter
 * command for each swing, and the finger, the shot and the event list carry state between the
 * steps, so their order matters.
 */
#include "engine/device/Application.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterInteractionPanel.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/meter/ShotTest.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/ClubLogic.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEMode.h"

namespace {
using testing::ElementsAre;
using Meter = SwingMeterParameters;
using MeterState = SwingMeterPanel::SwingMeterState;

struct SwingMeterTest : ShotTest {
  // Can be called again within a test, as the previous command is destroyed first. The three
  // frames let the meter set itself up, and clearing the list afterwards leaves just the events of
  // the coming swing.
  void OpenMeter() {
    if (command) command->Destroy();
    command = SwingMeterCommand::Create(nullptr);
    command->Run();
    Pass(3);
    meterEvents.clear();
  }
  // Releases the finger, and taps the course after the bar has run for this time.
  void ReleaseAndTapAfter(double seconds) {
    Release();
    // The release has already used one frame, hence the - 1. At 60 frames per second, 5 / 6 s is
    // 50 frames: one for the release and 49 here.
    Pass(int(std::lround(seconds / frameTime)) - 1);
    Finger(Touch::Phase::Began, onCourse);
    Release();
  }
  MeterState State() const { return command->swingMeterPanel->State(); }
  float XOf(const char* name) { return Named(name)->transform.LocalPosition().x; }

  static constexpr Vector2 onMeter{800, 57}, onCourse{600, 400};
  Ref<SwingMeterCommand> command;
};

TEST_F(SwingMeterTest, TheSamePullAndMomentGiveTheSameShotAtAnyFrameRate) {
  using enum AccuracyRegion;
  const struct {
    Vector2 pull;
    double tapAfter;
    float power;
    AccuracyRegion region;
    float accuracy;
  } swings[]{
      {{-53, 0}, 5 / 6.0, 11.467F, Center, 1},
      {{-85, 0}, 5 / 6.0, 20, SweetLeft, 0.3366F},
      {{0, 197.5F}, 5 / 6.0, 50, AccurateLeft, 0.4358F},
      {{0, 197.5F}, 1, 50, AccurateRight, 0.6495F},
      {{-400, 0}, 5 / 6.0, 100, MissLeft, 0},
      {{-400, 90}, 1, 100, AccurateRight, 0.0388F},
  };
  // The pull has a dead zone of 10 pixels and reaches full power 375 pixels later: (53 - 10) / 375
  // = 11.467 %, and 400 is capped at 100 %. Both tap times are whole numbers of frames at each
  // rate, such as 25, 50 and 120 for 5 / 6 s, so the bar stands at the same place when tapped.
  for (const auto& swing : swings) {
    for (const int framesPerSecond : {30, 60, 144}) {
      SCOPED_TRACE(testing::Message() << swing.power << " % at " << framesPerSecond);
      frameTime = 1.0 / framesPerSecond;
      OpenMeter();
      Pull(onMeter, swing.pull);
      ReleaseAndTapAfter(swing.tapAfter);
      EXPECT_NEAR(shot->power, swing.power, 0.001);
      EXPECT_EQ(shot->accuracyRegion, swing.region);
      EXPECT_NEAR(shot->accuracy, swing.accuracy, 0.0002);
      EXPECT_FALSE(command->IsRunning());
    }
  }
}

TEST_F(SwingMeterTest, StaysInItsPlaceWhenTheWindowGrows) {
  OpenMeter();
  const auto* display = Find<SwingMeterDisplay>();
  // The height is taken as a share of the window, because the pixel value itself changes when the
  // window doubles.
  const auto place = [&] {
    return UiCamera::FindForLayer(display->gameObject->layer)
               ->WorldToScreen(display->gameObject->transform.Position())
               .y /
           float(Screen::Height());
  };
  const float before = place();
  Screen::SetSize(2 * Screen::Width(), 2 * Screen::Height());
  Pass(3);
  EXPECT_NEAR(place(), before, 0.01F);
}

TEST_F(SwingMeterTest, SliderSwingRaisesEachEventOnceAndInOrder) {
  OpenMeter();
  constexpr int accuracyStored = -1;
  // Puts a marker into the same list as the meter's events, which shows that the accuracy is in
  // the shot before the result events are raised. Listeners to those events may then read it.
  shot->onUpdate.Add(world.Root(), [&](const ShotParameters&, int flags) {
    if (flags == 3) meterEvents.push_back(accuracyStored);
  });
  Pull(PixelOf("SwingSlider"), {0, 53});
  EXPECT_GT(Named("spriteBackSwing")->Find<Sprite>()->Width(), 30)
      << "the bar should follow the pull in the same frame";
  ReleaseAndTapAfter(5 / 6.0);
  EXPECT_THAT(meterEvents, ElementsAre(Meter::Active, Meter::StartDownSwing, accuracyStored,
                                       Meter::SwingResultAnimation, Meter::PerfectSwing, Meter::SetAccuracy));

  Application::SetFocused(false);
  Application::SetFocused(true);
  Pass(2);
  EXPECT_GT(shot->power, 11) << "losing focus should not reset a completed swing";
}

TEST_F(SwingMeterTest, TheSwingButtonStaysUnderTheFinger) {
  for (const float pull : {120.0F, 300.0F}) {
    OpenMeter();
    const GameObject& button = *command->swingMeterInteractionPanel->FTEAnimationPosition();
    const auto height = [&] {
      return UiCamera::FindForLayer(button.layer)->WorldToScreen(button.transform.Position()).y;
    };
    const float before = height();
    Pull(PixelOf("SwingSlider"), {0, pull});
    Pass(2);
    // The drag threshold may be lost before the button starts to follow, so the button can trail
    // the finger by that much, plus 2 pixels for rounding.
    EXPECT_NEAR(height() - before, pull, UiInput::DragThreshold() + 2);
    Release();
  }
}

TEST_F(SwingMeterTest, IncompleteSwingLeavesTheMeterReady) {
  OpenMeter();
  // Right and down give no power, so the release ends the swing at once and shows the hint.
  Pull(onMeter, {80, -20});
  Release();
  EXPECT_THAT(meterEvents, ElementsAre(Meter::Active, Meter::Inactive));
  EXPECT_GT(Named("tooShort")->Find<Widget>()->Alpha(), 0.9F);

  // A tap before the bar has passed the zero-power point is no miss: the bar runs out.
  meterEvents.clear();
  Pull(onMeter, {-400, 0});
  ReleaseAndTapAfter(0.5);
  EXPECT_EQ(State(), MeterState::SetAccuracy);
  // One and a half seconds more are enough for the bar to reach its end, where the untapped swing
  // finishes as a practice swing and the meter becomes idle again.
  Pass(90);
  EXPECT_THAT(meterEvents, ElementsAre(Meter::Active, Meter::StartDownSwing, Meter::PracticeSwingStart,
                                       Meter::PracticeSwingComplete, Meter::Inactive));

  Pull(onMeter, {-400, 0});
  Release();
  // The bar is running here. Losing focus has to drop the swing and its power, yet keep the
  // command open for another try.
  Application::SetFocused(false);
  Application::SetFocused(true);
  Pass(2);
  Finger(Touch::Phase::Began, onCourse);
  Release();
  EXPECT_EQ(State(), MeterState::Idle) << "a tap on the course should no longer belong to the swing";
  EXPECT_EQ(shot->power, 0);
  EXPECT_TRUE(command->IsRunning());
}

TEST_F(SwingMeterTest, FocusLossDuringAPullResetsTheSlider) {
  OpenMeter();
  const Vector2 button = PixelOf("SwingSlider");
  const auto height = [&] { return command->swingMeterInteractionPanel->SwingMeterUpperLocation().y; };
  const float atRest = height();
  Pull(button, {0, 200});
  EXPECT_GT(height(), atRest);
  Application::SetFocused(false);
  Application::SetFocused(true);
  Pass(2);
  // The finger never left the screen, so its next move still arrives after the focus returns. It
  // must not pick up the abandoned drag and raise the slider again.
  Finger(Touch::Phase::Moved, button + Vector2(0, 250));
  Pass(2);
  Release();
  EXPECT_EQ(height(), atRest);
}

TEST_F(SwingMeterTest, PressInTheFirstFrameKeepsTheSliderVisible) {
  OpenMeter();
  // The place is measured on an open meter, which is then destroyed, because the press below has
  // to come before the new meter has run a frame of its own.
  const Vector2 button = PixelOf("SwingSlider");
  command->Destroy();
  Pass(1);
  shot->power = 60;  // of the last stroke
  command = SwingMeterCommand::Create(nullptr);
  command->Run();
  world.onLayout.Raise();  // as at the end of the meter's first frame
  Finger(Touch::Phase::Began, button);
  Pass(2);
  Release();
  // PixelOf throws for a slider that is not shown, so this is the visibility check. The full swing
  // afterwards proves that the early press left nothing stuck.
  EXPECT_NO_THROW(PixelOf("SwingSlider"));
  Pull(button, {0, 53});
  ReleaseAndTapAfter(5 / 6.0);
  EXPECT_FALSE(command->IsRunning());
}

// A pull of 200 pixels gives (200 - 10) / 375, about 51 %, which is too weak for this lesson,
// while 400 gives full power. The slider is there although the meter option is None. A miss keeps
// the command running, whereas a miss in normal play ends it.
TEST_F(SwingMeterTest, DrivingLessonRejectsWeakSwingsAndMisses) {
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::Driving);
  OptionsLogic::Options().swingMeterOption.Set(OptionsLogic::SwingMeterOption::None);
  // With a pull of 0 the old power must not pass for a strong swing.
  shot->power = 90;  // of the last shot
  OpenMeter();
  for (const float pull : {0.0F, 200.0F}) {
    Pull(PixelOf("SwingSlider"), {0, pull});
    Release();
    EXPECT_THAT(meterEvents, testing::Not(testing::Contains(Meter::StartDownSwing))) << pull;
  }

  Pull(PixelOf("SwingSlider"), {0, 400});
  ReleaseAndTapAfter(5 / 6.0);
  EXPECT_THAT(meterEvents, testing::Contains(Meter::StartDownSwing).Times(1));
  EXPECT_EQ(shot->accuracyRegion, AccuracyRegion::MissLeft);
  EXPECT_TRUE(command->IsRunning());
  // The option outlives the fixture's meter, so it is put back for the tests that follow.
  OptionsLogic::Options().swingMeterOption.Reset();
}

TEST_F(SwingMeterTest, PuttingLessonIgnoresATapWithoutAPull) {
  LieOnGreen(20);
  FTEStatusManager::SetFTEMode(FTEStatusManager::FTEMode::Putting);
  OpenMeter();
  for (const float pull : {0.0F, 200.0F}) {
    Pull(PixelOf("SwingSlider"), {0, pull});
    Release();
    // The pull of 0 must leave the meter out of the downswing, and the pull of 200 has to start
    // it, which shows that the first touch did not block the lesson.
    EXPECT_EQ(State() == MeterState::SetAccuracy, pull > 0);
  }
}

TEST_F(SwingMeterTest, LayoutFollowsTheWindowSizeAndTheMeterOption) {
  OpenMeter();
  Screen::SetSize(1080, 810);
  Pass(3);
  EXPECT_EQ(Named("MeterCollider")->Find<Sprite>()->Width(), 540);
  // The meter is half the window wide and centred at 540. The middle of the accuracy zone lies a
  // quarter of the meter's width, 540 / 4 = 135, to the right of that.
  EXPECT_NEAR(command->swingMeterPanel->display->CenterRegionWorldSpace().x, 540 + 135, 0.01);

  EXPECT_GT(PixelOf("SwingSlider").x, 950);
  OptionsLogic::OnSwingMeterChange->Raise(OptionsLogic::SwingMeterOption::Left);
  Pass(1);
  EXPECT_LT(PixelOf("SwingSlider").x, 130);
  OptionsLogic::OnSwingMeterChange->Raise(OptionsLogic::SwingMeterOption::None);
  EXPECT_ANY_THROW(PixelOf("SwingSlider"));
}

TEST_F(SwingMeterTest, PuttStrengthFollowsTheAimUntilThePlayerChoosesOne) {
  LieOnGreen(20);
  OpenMeter();
  const auto aimAt = [&](float feet) {
    shot->aimPos.x = feet;
    // Writing aimPos raises nothing by itself; the meter picks its strength when it is told of the
    // change.
    shot->NotifyChanges(ShotParameters::EventFlags::AimPos);
  };
  EXPECT_EQ(shot->puttDefsIndex, 1);
  EXPECT_EQ(XOf("puttPowerBand"), -183);
  aimAt(5);
  EXPECT_EQ(shot->puttDefsIndex, 0);
  // The choice steps from strength 0 to 1. From then on it is the player's, so aiming at 40 feet
  // leaves the index alone and the band no longer fits.
  ClubLogic::PuttStrength(false);
  aimAt(40);
  EXPECT_EQ(shot->puttDefsIndex, 1);
  EXPECT_FALSE(Named("puttPowerBand")->IsActive()) << "a power band that does not fit on the meter should be hidden";

  Pull(onMeter, {-197.5F, 0});
  EXPECT_FLOAT_EQ(shot->power, 6) << "half a pull should give half of this strength's power";
}

// With isPreviewShot set, a release stores its power in previewPower and leaves the real power of
// 7 untouched. A pull of 0 just closes the swing. The marker appears when the preview is reported
// complete.
TEST_F(SwingMeterTest, ReleasingAPreviewPuttDoesNotStartTheDownswing) {
  LieOnGreen(20);
  OpenMeter();
  shot->power = 7;
  shot->isPreviewShot = true;
  Pull(onMeter, {0, 0});
  Release();
  Pull(onMeter, {-197.5F, 0});
  Release();
  EXPECT_THAT(meterEvents, ElementsAre(Meter::Active, Meter::Inactive, Meter::Active, Meter::ShowPreview));
  EXPECT_EQ(shot->power, 7);
  EXPECT_FLOAT_EQ(shot->previewPower, 6);

  shot->isPreviewShot = false;
  SwingMeterLogic::SwingMeterPreviewComplete();
  EXPECT_TRUE(Named("puttPreviewMarker")->IsActive());
  EXPECT_EQ(XOf("puttPreviewMarker"), -166);
}

TEST_F(SwingMeterTest, APutterWithoutStrengthsStillSwings) {
  LieOnGreen(20);
  shot->puttDefs.clear();
  shot->puttDefsIndex = -1;
  OpenMeter();
  Pull(onMeter, {-197.5F, 0});
  ReleaseAndTapAfter(1);
  // With no strength to scale by, the power stays a plain percentage: (197.5 - 10) / 375 = 50 %.
  // For a full swing the same pull and moment give AccurateRight.
  EXPECT_FLOAT_EQ(shot->power, 50);
  EXPECT_EQ(shot->accuracyRegion, AccuracyRegion::SweetRight)
      << "a putt's sweet spot should cover the whole accuracy zone";
}
}  // namespace
