#include "chance/Fingers.h"
#include "data/MultiLoader.h"
#include "engine/input/Input.h"
#include "engine/ui/touch/UiInput.h"
#include "play/RoundTest.h"
#include "play/game/select/TeeOffPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "progression/goals/GoalsCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopCommand.h"

namespace {
// Somebody who presses twice.
struct Hurry : RoundTest {
  void Tap(const Vector2& pixel) {
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(0, phase, pixel);
      world.Step();
    }
  }
  void ClickTwice(const std::string& name, double secondsBetween) {
    Click(name);
    Pass(secondsBetween);
    Tap(UiInput::LastPosition());
    Pass(1);
  }
};
}  // namespace

TEST_F(Hurry, TheSecondPressIsForWhatTheFirstOneHit) {
  GoHome();
  Click("ButtonPlayMenu");
  RunUntil([&] { return Seen("Courses"); });
  UiInput::Click(Seen("Courses"));
  ClickTwice("ButtonCourse00", 0.15);
  EXPECT_TRUE(Seen("ButtonChal00"));
  EXPECT_FALSE(Find<TeeOffPanel>()) << "a game that nobody has seen is chosen";
  Photograph("hurry-games");

  while (!HasFailure() && !Seen("ButtonZazUraz")) PressBack();
  Click("ButtonZazUraz");
  ClickTwice("ButtonBack", 0.5);
  EXPECT_FALSE(Find<ShowProfileCommand>()) << "it lies where the arrow was";
  Photograph("hurry-home");
}

TEST_F(Hurry, WhoPressesAgainDoesntCancelWhatTheyWaitFor) {
  GoHome();
  const auto flow = New<Object>();
  int cancelled = 0;
  const auto progress = MultiLoader::Create();
  progress->SetOnClick(flow, [&] { ++cancelled; });
  progress->Show();
  RunUntil([&] { return Seen("ButtonCancel"); });
  Tap(Fingers::PixelOf(*Seen("ButtonCancel")));
  EXPECT_EQ(cancelled, 0);
  Click("ButtonCancel");
  EXPECT_EQ(cancelled, 1);
  progress->Destroy();
}

TEST_F(Hurry, WhoHasChangedTheirMindGetsWhatTheyPressedLast) {
  GoHome();
  const auto pressBoth = [&](const char* first, const char* last) {
    RunUntil([&] { return Seen(first) && Seen(last); });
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
