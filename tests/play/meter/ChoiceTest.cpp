/*
 * Checks how distance, surface, club and swing type determine one another before a shot, and how
 * the selection panels show and change them. Some tests set the fields of the shot and call
 * ClubLogic directly; others run a command or create a panel and touch its widgets at their place
 * on the screen. The expected clubs and strengths follow from the small bag and the swing types
 * that the ShotTest fixture defines. The last test needs no fixture.
 */
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Slider.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/choice/ClubSelectionPanel.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/aim/choice/SwingTypeCommand.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/meter/ShotTest.h"
#include "play/shot/ShotParameters.h"
#include "shop/equipment/ClubLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "ui/ClickListener.h"

namespace {
struct ChoiceTest : ShotTest {
  // PixelOf throws if no widget has the name, so a tap can't silently miss. The extra step gives
  // the panels a frame to react before the test looks at them.
  void Tap(const char* name) {
    Finger(Touch::Phase::Began, PixelOf(name));
    Release();
    Step();
  }
  bool IsGrey(const char* button) { return Named(button)->FindInChildren<Label>()->Color() != colors::White; }
  std::string ClubOn(const char* button) { return Named(button)->FindInChildren<Label>()->Text(); }
  bool IsEnabled(const char* button) { return Named(button)->Find<Button>()->IsEnabled(); }
};

TEST_F(ChoiceTest, ThePuttIsTheShortestThatReachesPastThePin) {
  // The putts reach 10, 25 and 60 feet. At 8.9 feet the shortest still has enough to spare, at 9
  // it no longer does. From 200 feet none reaches the pin, and the longest is taken.
  const std::pair<float, int> cases[]{{5, 10}, {8.9F, 10}, {9, 25}, {30, 60}, {200, 60}};
  shot->startSurfaceId = "Green";
  for (const auto& [feetToPin, strength] : cases) {
    shot->distanceToPin = feetToPin;
    EXPECT_EQ(ClubLogic::PickSwingTypeFromGroup(SwingType::Putt)->feet, strength) << feetToPin;
  }
  shot->startSurfaceId = "Tee";
  shot->distanceToPin = 8;
  EXPECT_EQ(ClubLogic::PickSwingTypeFromGroup(SwingType::Putt)->feet, 25) << "off the green the margin is larger";
  // The fixture defines no swing of this group, so there is nothing to pick.
  EXPECT_EQ(ClubLogic::PickSwingTypeFromGroup(SwingType::Chip), nullptr);

  shot->startSurfaceId = "Green";
  // The green allows only putts and the 1W has none, so the full swing is what remains.
  EXPECT_THAT(ClubLogic::RecommendedSwingTypesForActiveClubAndSurface(), testing::ElementsAre(SwingType::Full));
}

TEST_F(ChoiceTest, AFullSwingAfterAPuttTakesTheClubForTheDistance) {
  // Distances are in feet, the reach of the clubs in yards. 300 feet are 100 yards, where the PW
  // with 105 would go too far and the SW with 80 is taken; 330 feet are 110 yards, enough for the
  // PW. Below the shortest reach it is still the SW, beyond the longest the 1W.
  const std::pair<float, const char*> cases[]{{44, "SW"}, {300, "SW"}, {330, "PW"}, {900, "1W"}};
  for (const auto& [feetToPin, club] : cases) {
    shot->distanceToPin = feetToPin;
    // Back to the putter first, so that no case starts from the club chosen in the one before.
    ClubLogic::MatchSwingTypeToClub("P");
    ClubLogic::MatchClubToSwingType(SwingType::Full);
    EXPECT_EQ(shot->clubId, club) << feetToPin;
  }
}

TEST_F(ChoiceTest, ClubsAreGroupedByTypeAndSetTheSwingType) {
  const auto command = ClubSelectionCommand::Create(nullptr);
  command->Run();
  Step();
  const std::pair<const char*, const char*> cells[]{{"ButtonClub00", "1W"}, {"ButtonClub01", "3W"},
                                                    {"ButtonClub07", "5I"}, {"ButtonClub08", "9I"},
                                                    {"ButtonClub14", "PW"}, {"ButtonClub16", "P"}};
  for (const auto& [cell, club] : cells) EXPECT_EQ(ClubOn(cell), club);
  // Cell 07 stands in the same column as cell 00, so the irons begin a new row there although the
  // bag holds the clubs in mixed order.
  EXPECT_EQ(PixelOf("ButtonClub07").x, PixelOf("ButtonClub00").x);
  EXPECT_FALSE(IsGrey("ButtonClub14"));
  // Grey is a hint and not a lock: the tap that follows still selects this club.
  EXPECT_TRUE(IsGrey("ButtonClub16"));

  Tap("ButtonClub16");
  EXPECT_EQ(shot->swingType, SwingType::Putt);
  // The putter brings its three strengths with it.
  EXPECT_EQ(shot->puttDefs.size(), 3U);
  EXPECT_FALSE(Named("ButtonClub00")->Find<Toggle>()->Value());
  Tap("ButtonClub08");
  EXPECT_EQ(shot->swingType, SwingType::Full);
  EXPECT_EQ(shot->clubId, "9I");
  EXPECT_TRUE(command->IsRunning());
}

TEST_F(ChoiceTest, TheClubFollowsTheSwingTypeAndTheTooltipIsRemembered) {
  auto& tips = OptionsLogic::Options().clubSelectionTipsEnabled;
  tips.Set(false);
  const auto swings = SwingTypeCommand::Create(nullptr);
  swings->Run();
  Step();
  // The 1W can't play this swing. Tapping it changes the club to the SW, the one club in the bag
  // that can, and then the label is no longer grey.
  EXPECT_TRUE(IsGrey("Button5"));
  Tap("Button5");
  EXPECT_EQ(shot->clubId, "SW");
  EXPECT_FALSE(IsGrey("Button5"));
  Tap("Button6");
  EXPECT_EQ(shot->clubId, "P");

  Tap("TooltipBigOpen");
  Tap("Tooltip_Phone");
  // A tap on the open tooltip must not count as a tap outside, which would close the selection.
  EXPECT_TRUE(swings->IsRunning());
  swings->Destroy();

  const auto clubs = ClubSelectionCommand::Create(nullptr);
  clubs->Run();
  Step();
  // The tooltip was opened in the swing selection; the club selection finds it open because both
  // use the same option.
  EXPECT_EQ(Named("Tooltip_Phone")->Find<Widget>()->Alpha(), 1);
  Tap("ToolTipSmallButton");
  EXPECT_FALSE(tips.Get());
  Tap("Tooltip_Phone");
  EXPECT_FALSE(clubs->IsRunning()) << "a collapsed tooltip counts as outside";
}

TEST_F(ChoiceTest, AHeldStepButtonMovesTheSpinAndItsIndicator) {
  // The panel has to exist during the test, as it holds the slider that is checked as the
  // indicator below.
  const auto setup = CreateSetupShotPanel();
  const auto spin = SpinSettingsCommand::Create(nullptr, nullptr);
  spin->Run();
  Step();
  EXPECT_EQ(shot->spinY, 0) << "opening changes nothing";

  frameTime = 0.05;
  Finger(Touch::Phase::Began, PixelOf("ButtonLessSpin"));
  Pass(9);
  Release();
  EXPECT_NEAR(shot->spinY, -0.2, 0.0001);
  // The indicator runs against the spin: 0.5 - (-0.2) / 2 = 0.6, and full backspin would be at 0.
  EXPECT_NEAR(Named("ballPointSlider")->Find<Slider>()->Value(), 0.6, 0.0001);

  Pull(PixelOf("spinSlider"), {0, -300});
  Release();
  EXPECT_EQ(shot->spinY, 1) << "the bottom of the ball gives the most backspin";
}

TEST_F(ChoiceTest, SetupPanelFollowsThePuttAndLocksDuringASwing) {
  LieOnGreen(5);
  const auto setup = CreateSetupShotPanel();
  const auto clicks = setup->CreateSetupShotListener(false);
  Step();
  const auto reach = [&] { return Named("putterPanel")->FindByName("distanceLabel")->Find<Label>()->Text(); };
  EXPECT_EQ(reach(), "10");
  EXPECT_TRUE(Named("fairwayLie")->IsActive());
  EXPECT_FALSE(Named("ballPointSlider")->IsActive());
  // At the weakest putt this arrow has nowhere to go; at the strongest it is the left one that is
  // disabled.
  EXPECT_FALSE(IsEnabled("ButtonArrowRight"));

  // From 10 feet the first two calls lead to 25 and 60. The third has no stronger putt to go to
  // and must leave 60 in place.
  for (int i = 0; i < 3; ++i) ClubLogic::PuttStrength(false);
  EXPECT_EQ(reach(), "60");
  SwingMeterLogic::SwingMeterActive();
  EXPECT_FALSE(IsEnabled("ButtonArrowRight") || IsEnabled("ButtonSwingType"));
  SwingMeterLogic::SwingMeterInactive();
  // The end of the swing doesn't simply enable everything: the left arrow stays off because the
  // strongest putt is still selected.
  EXPECT_TRUE(IsEnabled("ButtonArrowRight") && IsEnabled("ButtonSwingType"));
  EXPECT_FALSE(IsEnabled("ButtonArrowLeft"));

  shot->startSurfaceId = "Tee";
  // The surface was set directly on the shot, so the panel has to be told before it writes its
  // label anew.
  shot->NotifyChanges(ShotParameters::EventFlags::PuttDefsIndexChange);
  EXPECT_EQ(reach(), "20") << "off the green the same 60 feet are told in yards";
}

TEST_F(ChoiceTest, WatchingAnotherPlayerLeavesTheirShotAlone) {
  const auto opponent = std::make_shared<PlayerGameSession>(std::make_shared<Player>());
  opponent->player->userId = "Other";
  opponent->shotParameters->clubId = "5I";
  opponent->shotParameters->spinY = 0.5F;
  // Adds the opponent and makes them the active player in one statement. The panel then shows
  // their shot, while the client's user remains someone else.
  game->playerGameSessions.push_back(game->activePlayerGameSession = opponent);
  const auto setup = CreateSetupShotPanel();
  const auto clicks = setup->CreateSetupShotListener(true);
  Step();
  Pull(PixelOf("ButtonSpinControl"), {0, 60});
  Release();
  EXPECT_EQ(opponent->shotParameters->spinY, 0.5F);
  Tap("Button_View_Profile");
  // The listener for watchers ignores the spin control but still hands on clicks that don't touch
  // the shot.
  EXPECT_EQ(clicks->Pop()->name, "Button_View_Profile");
}

TEST(ClubRentals, RemainingTimeFormatDependsOnItsLength) {
  // Fractions of a second are dropped. 90123 seconds are 25 hours, 2 minutes and 3 seconds and
  // stay in hours although they exceed a day; 176700 are two days, one hour and five minutes,
  // shown without seconds.
  const std::pair<double, const char*> cases[]{
      {0.5, "00:00"}, {3543, "59:03"}, {90123, "25:02:03"}, {176700, "2D 01H 05M"}};
  for (const auto& [seconds, text] : cases)
    EXPECT_EQ(ClubLogic::ExpiredTimerFormat(TimeSpan::FromSeconds(seconds)), text);
}
}  // namespace
