/*
 * Checks that hasty presses do no harm: a second tap must not act on the screen that has just
 * replaced the first, while the later of two taps on different buttons still counts. The fixture
 * separates Click, which finds a button by name, from Tap, which touches a bare pixel and so hits
 * whatever lies there at that moment. The pauses between presses are part of each case, so
 * changing one changes what is tested.
 */
#include "chance/Fingers.h"
#include "data/MultiLoader.h"
#include "engine/input/Input.h"
#include "engine/input/PressKey.h"
#include "engine/ui/touch/UiInput.h"
#include "play/RoundTest.h"
#include "play/game/select/TeeOffPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "progression/goals/GoalsCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopCommand.h"
#include "state/game/GameSession.h"

namespace {
// Somebody who presses twice.
struct QuickTaps : RoundTest {
  void Tap(const Vector2& pixel) {
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(0, phase, pixel);
      world.Step();
    }
  }
  // Presses again and again until the condition is true. Returns the seconds that this took.
  double TapOnUntil(const std::function<bool()>& isThere, const std::function<void()>& press) {
    const double since = Clock::Time();
    // The limit keeps a stuck screen from looping forever; the time returned is then at least 20
    // seconds, which the caller's bound of 8 rejects.
    while (!HasFailure() && !isThere() && Clock::Time() - since < 20) {
      press();
      Pass(0.33);
    }
    return Clock::Time() - since;
  }
  void ClickTwice(const std::string& name, double secondsBetween) {
    Click(name);
    Pass(secondsBetween);
    // Repeats the position, not the name, as the button may have gone by now.
    Tap(UiInput::LastPosition());
    Pass(1);
  }
};
}  // namespace

TEST_F(QuickTaps, ADoubleTapDoesNotHitTheNextScreen) {
  GoHome();
  Click("ButtonPlayMenu");
  RunUntil([&] { return Seen("Courses"); });
  UiInput::Click(Seen("Courses"));
  ClickTwice("ButtonCourse00", 0.15);
  EXPECT_TRUE(Seen("ButtonChal00"));
  EXPECT_FALSE(Find<TeeOffPanel>()) << "the second tap should not choose a game on the next screen";
  Photograph("hurry-games");

  while (!HasFailure() && !Seen("ButtonZazUraz")) PressBack();
  Click("ButtonZazUraz");
  ClickTwice("ButtonBack", 0.5);
  EXPECT_FALSE(Find<ShowProfileCommand>())
      << "the second tap should not open the profile, whose button is where the back arrow was";
  Photograph("hurry-home");
}

TEST_F(QuickTaps, CancelIgnoresATapRightAfterItAppears) {
  GoHome();
  const auto flow = New<Object>();
  int cancelled = 0;
  const auto progress = MultiLoader::Create();
  progress->SetOnClick(flow, [&] { ++cancelled; });
  progress->Show();
  RunUntil([&] { return Seen("ButtonCancel"); });
  // This tap comes too early to count, so the later Click brings the count to 1, not 2.
  Tap(Fingers::PixelOf(*Seen("ButtonCancel")));
  EXPECT_EQ(cancelled, 0);
  Click("ButtonCancel");
  EXPECT_EQ(cancelled, 1);
  progress->Destroy();
}

TEST_F(QuickTaps, TheLastOfTwoQuickTapsDecides) {
  GoHome();
  const auto pressBoth = [&](const char* first, const char* last) {
    RunUntil([&] { return Seen(first) && Seen(last); });
    // Both buttons are on screen for a while first, so that neither tap is ignored for coming
    // right after they appear.
    Pass(1.5);
    Click(first);
    Tap(Fingers::PixelOf(*Seen(last)));
    Pass(2);
  };
  Click("ButtonDailyBonus");
  pressBoth("ButtonInbox", "ButtonGoals");
  EXPECT_TRUE(Find<GoalsCommand>());
  Photograph("hurry-goals");
  Click("ButtonBack");
  Click("ButtonZazUraz");
  pressBoth("TabClubs", "TabBallsDepartment");
  EXPECT_EQ(Find<TopShopCommand>()->shopData->filterData.shelf.department, ZazUrazLogic::ZazUrazDepartment::Balls);
  Photograph("hurry-balls");
}

// The hole's card is followed by the next hole's page, and both have their button at the same place.
TEST_F(QuickTaps, RepeatedTapsLeadQuicklyToTheNextHole) {
  StartRound({.gameMode = GameMode::Ranked, .showsHoleInfo = true});
  Click("Button_Continue");
  for (const bool byKey : {false, true}) {
    const int hole = Game().currentHoleIndex;
    PlayShot("end=cup");
    RunUntil([&] { return Seen("continueButton") != nullptr; });
    // Seen may have returned null after a failed wait, so the test leaves before the next line
    // dereferences it.
    if (HasFailure()) return;
    // Measured once, since the taps must go on at this spot after the button has been replaced by
    // that of the next page.
    const Vector2 place = Fingers::PixelOf(*Seen("continueButton"));
    const double seconds = TapOnUntil([&] { return Game().currentHoleIndex != hole && IsMeterReady(); },
                                      [&] {
                                        if (byKey) {
                                          PressKey(KeyCode::Return);
                                        } else {
                                          Tap(place);
                                        }
                                      });
    EXPECT_LT(seconds, 8) << (byKey ? "by Return" : "by finger");
  }
}
