#include "avatar/menu/AvatarManager.h"
#include "engine/device/Application.h"
#include "engine/device/Device.h"
#include "engine/input/PressKey.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "events/coins/MPCoinGameSelectionCommand.h"
#include "events/coins/RoomSelectEntry.h"
#include "events/coins/RoomSelectPanel.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/TopMenuLogic.h"
#include "net/api/progression/RedeemPlayerGoalRequest.h"
#include "play/RoundTest.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/SponsorLogic.h"
#include "shop/gear/sponsors/SponsorChoosePanel.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tutorial/covers/FTECoverPanel.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/TopEquipmentFTEPanel.h"
#include "ui/dialogs/ProgressPanel.h"

namespace {
struct Tours : RoundTest {
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }

  bool IsFree(const std::string& name) {  // nothing lies over its middle
    const GameObject* object = Seen(name);
    if (!object) return false;
    const auto corners = object->Find<Widget>()->WorldCorners();
    const Vector3 middle = UiCamera::FindForLayer(object->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f);
    return UiInput::At({middle.x, middle.y}) == object;
  }
  void Look(const std::string& picture) {
    Pass(1);
    Photograph("tour-" + picture);
  }
};
}  // namespace

TEST_F(Tours, ANewPlayerCollectsTheFirstRewards) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  RunUntil([&] { return IsFree("ButtonWeeklyRewards"); });
  Look("home");
  for (const char* other : {"ButtonPlay", "ButtonProfile", "ButtonDailyBonus"}) EXPECT_FALSE(IsFree(other)) << other;

  Click("ButtonWeeklyRewards");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Look("goals-welcome");
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonCollect"); });
  Look("goals-collect");
  EXPECT_FALSE(IsFree("ButtonBack"));
  // The tour waits while another screen covers the button that it points at.
  const auto store = PurchaseFlowCommand::CreateForBalances(nullptr, InAppSubPanel::Credits);
  store->RunAndDestroy();
  RunUntil([&] { return IsFree("ButtonBack"); });
  Click("ButtonBack");
  RunUntil([&] { return IsFree("ButtonCollect") && !IsFree("ButtonBack"); });
  Click("ButtonCollect");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Look("goals-reward");
  Click("ButtonContinue");

  RunUntil([&] { return IsFree("ButtonDailyBonusSection"); });
  Look("goals-daily");
  Click("ButtonDailyBonusSection");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonDay"); });
  Look("daily");
  Click("ButtonDay");
  while (!HasFailure() && !FTELogic::IsDone(FTELogic::Mandatory::DailyRewards)) Pass(0.5);
  for (int i = 0; i < 2; ++i) Click("ButtonContinue");  // the reward, then the way to the goals
  RunUntil([&] { return Seen("ButtonBack") && IsFree("ButtonBack"); });
  Click("ButtonBack");
  Await<TopHomeMenuPanel>();
  RunUntil([&] { return IsFree("ButtonPlay"); });
  EXPECT_EQ(Me().fteCurrentStep, "DAILY_REWARDS");

  Click("ButtonPlay");
  Await<RoomSelectPanel>();
  Look("first-match");
  EXPECT_TRUE(IsFree("ButtonBack"));
  PressKey(KeyCode::Escape);  // does the same as the back button
  RunUntil([&] { return Find<TopHomeMenuPanel>() && !Find<RoomSelectPanel>() && IsFree("ButtonPlay"); });
}

TEST_F(Tours, StartBeforeOtherButtonsWorkEvenIfTheGoalsLoadLate) {
  server.Fault("operation=GetPlayerGoalMilestones&kind=delay&value=3000");
  StartClient("Toby", "trained3");
  RunUntil([&] { return (Seen("ButtonPlay") && IsFree("ButtonPlay")) || Find<FTECoverPanel>(); });
  EXPECT_EQ(world.Root()->FindAllInChildren<FTECoverPanel>().size(), 1u);
}

TEST_F(Tours, ShowProgressWhileTheGoalsAreLoading) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  server.Fault("operation=GetPlayerGoalMilestones&kind=hold");
  KillClientAndStartAgain();
  for (int bare = 0; bare < 15 && !HasFailure(); bare += AvatarManager::IsInitialized()) {
    WebTransfer::Work(0.02);
    world.Step(0.1);
  }
  EXPECT_TRUE(Find<ProgressPanel>() && !Find<TopHomeMenuPanel>());
  Photograph("tour-late-news");
  server.Post(server.Http() + "/control/release", "");
  Await<FTECoverPanel>();
}

// The client ended after the goal was collected, but before its reward.
TEST_F(Tours, PendingRewardAppearsBeforeTheWelcome) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  const auto redeem = New<RedeemPlayerGoalRequest>();
  redeem->goalID = "f-0";
  redeem->goalType = "FTE_SWING_TRAINING";
  Send(redeem);
  KillClientAndStartAgain();
  RunUntil([&] { return Seen("ButtonWeeklyRewards") && IsFree("ButtonWeeklyRewards"); });
  Click("ButtonWeeklyRewards");
  AwaitText("You have earned this");
  Look("goals-waiting-reward");
  EXPECT_FALSE(Reads("Your first goals"));
  Click("ButtonContinue");
  AwaitText("Your first goals");
}

TEST_F(Tours, FailedListsDoNotCountAsCollectedRewards) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  Click("ButtonWeeklyRewards");
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonCollect"); });
  const int told = CallsOf("SetFteCheckpoint");
  server.Fault("operation=GetPlayerGoals&kind=errorCode&value=1");
  server.Fault("operation=GetPlayerLoginCalendar&kind=errorCode&value=1");
  Click("ButtonCollect");
  Click("ButtonContinue");                             // the reward
  for (int list = 0; list < 2; ++list) CloseDialog();  // The menu goes on to the calendar, which fails, too.
  Pass(2);
  EXPECT_EQ(CallsOf("SetFteCheckpoint"), told);
  EXPECT_FALSE(Find<FTECoverPanel>());

  // Without a login calendar, the home screen must not wait for one.
  Me().fteCurrentStep = "GOALS";
  Me().activeLoginCalendars.clear();
  Click("ButtonBack");
  RunUntil([&] { return IsFree("ButtonPlay"); });
}

TEST_F(Tours, FailedDailyRewardDoesNotBlockThePlayer) {
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  for (const char* mishap : {"errorCode&value=1", "drop&times=20"}) {
    SCOPED_TRACE(mishap);
    Me().fteCurrentStep = "GOALS";
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<BonusMenuDeepLink>());
    Click("ButtonContinue");
    RunUntil([&] { return IsFree("ButtonDay"); });
    server.Fault("operation=RedeemLoginCalendarRewards&kind=" + std::string(mishap));
    Click("ButtonDay");
    CloseDialog();
    const bool wasCarriedOut = mishap[0] == 'd';
    if (wasCarriedOut) Click("ButtonContinue");  // to the goals
    RunUntil([&] { return IsFree("ButtonBack"); });
    Pass(1);
    PressKey(KeyCode::Escape);
    RunUntil([&] { return Find<TopHomeMenuPanel>() && IsFree("ButtonPlay"); });
  }
}

TEST_F(Tours, HighlightedButtonScrollsIntoView) {
  std::string goals;
  for (const char* type : {"FTE_COMPLETE_HEAD_TO_HEAD_1", "FTE_LEVEL_2", "FTE_SPONSOR_PACK", "FTE_CUSTOMIZE_AVATAR",
                           "FTE_PLAY_IN_A_TOURNAMENT", "FTE_JOIN_A_COUNTRY_CLUB"}) {
    const bool isLast = type == std::string("FTE_JOIN_A_COUNTRY_CLUB");
    goals += "<e GoalId=\"" + std::string(type) + "\" GoalType=\"" + type + "\" Progress=\"" + (isLast ? "1" : "0") +
             "\" RequiredProgress=\"1\" IsClaimed=\"false\"/>";
  }
  StartClient("Toby", "trained3");
  Await<FTECoverPanel>();
  RunUntil([&] { return IsFree("ButtonWeeklyRewards"); });
  server.Fault("kind=reply&times=2&operation=GetPlayerGoals",
               R"(<response ERR="0"><Goals><FteGoals>)" + goals + "</FteGoals></Goals></response>");
  Click("ButtonWeeklyRewards");
  Click("ButtonContinue");
  RunUntil([&] { return IsFree("ButtonCollect"); });
  Look("goals-below");
}

TEST_F(Tours, EachScreenExplainsItselfOnce) {
  using Module = FTELogic::Module;
  struct Screen {
    const char* name;
    Module module;
    std::vector<std::string> way;  // the buttons from home to the screen
    const char* button = "AnyClickButton";
  };
  const Screen screens[] = {
      {"play-menu", Module::GameModesMobile, {"ButtonPlayMenu"}},
      {"single-play", Module::SinglePlay, {"ButtonPlayMenu", "Courses"}},
      {"store", Module::ZazUraz, {"ButtonZazUraz"}},
      {"friends", Module::Friends, {"ButtonFriends"}},
      {"equipment", Module::Equipment, {"ButtonProfile", "Button_Edit_Equipment"}, "ButtonOk"},
      {"spender", Module::TieredSpender, {"BillboardTieredSpender"}},
      {"avatar", Module::Avatar, {"ButtonProfile", "Button_Edit_Avatar"}},
      {"clubs", Module::CountryClub, {"ButtonCountryClubs"}},
  };
  StartClient("Tessa", "tours3");
  GoHome();
  const auto modes = TopMenuLogic::DeviceOrder();
  const auto courses = int(std::ranges::find(modes, TopMenuPlayEntryMode::Courses) - modes.begin());
  const auto isExplained = [&] { return Find<FTECoverPanel>() || Find<TopEquipmentFTEPanel>(); };
  for (const Screen& screen : screens) {
    SCOPED_TRACE(screen.name);
    // The server doesn't save the first visit, so there is a second explanation.
    server.Fault("operation=SetFteCheckpoint&kind=errorCode&value=1");
    for (const char* visit : {"unheard", "heard", "later"}) {
      SCOPED_TRACE(visit);
      *TopMenuLogic::focusedCardIndex = courses;  // the play menu opens at this card
      for (const std::string& step : screen.way) Click(step);
      if (visit == std::string("later")) {
        Pass(2);
        EXPECT_FALSE(isExplained());
      } else {
        RunUntil(isExplained);
        Look(screen.name);
        const int told = CallsOf("SetFteCheckpoint");
        Click(screen.button);
        RunUntil([&] { return CallsOf("SetFteCheckpoint") > told; });
        const bool isHeard = visit == std::string("heard");
        if (!isHeard) CloseDialog();
        RunUntil([&] { return FTELogic::IsDone(screen.module) == isHeard && !isExplained(); });
      }
      for (auto step = screen.way.rbegin(); step != screen.way.rend(); ++step) {
        Click("ButtonBack");
        RunUntil([&] { return IsFree(*step); });
      }
    }
  }
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<TournamentHomeDeepLink>());  // has two explanations
  for (int i = 0; i < 2; ++i) Click("AnyClickButton");
  RunUntil([&] { return FTELogic::IsDone(Module::TournamentMain); });
  EXPECT_EQ(Me().fteCurrentStep, "THIRD_MATCH");
}

// The player may press a button just before the explanation appears.
TEST_F(Tours, ButtonPressedJustBeforeATourStillWorks) {
  StartClient("Tessa", "tours3");
  GoHome();
  Click("ButtonPlayMenu");
  Await<FTECoverPanel>();
  EXPECT_TRUE(UiInput::Click(Seen("ButtonHardCurrency")));
  Await<PurchaseFlowCommand>();
  Look("purchase");
  Click("ButtonBack");
  Click("AnyClickButton");
  RunUntil([&] { return !Find<FTECoverPanel>(); });
}

TEST_F(Tours, DesktopPlayMenuIsExplainedSeparately) {
  StartClient("Tessa", "tours3");
  GoHome();
  Device::SetDesktop(true);
  Click("ButtonPlayMenu");
  Await<FTECoverPanel>();
  Look("play-menu-desktop");
  PressKey(KeyCode::Return);
  RunUntil([&] { return FTELogic::IsDone(FTELogic::Module::GameModesDesktop); });
  EXPECT_FALSE(FTELogic::IsDone(FTELogic::Module::GameModesMobile));
}

TEST_F(Tours, BlockedPressDoesNotCountAsAClick) {
  StartClient("Tessa", "tours3");
  GoHome();
  const auto cover = CreateFTECoverPanel();
  cover->Init({.anyClickPassthrough = true});
  Pass(1);
  ASSERT_FALSE(IsFree("ButtonPlay"));
  EXPECT_FALSE(UiInput::Click(Seen("AnyClickButton")))
      << "a blocked press should not count as a click, which plays a sound";
  cover->Destroy();
}

// The second match begins with the choice of a sponsor, which neither the header's buttons nor the keys can skip.
TEST_F(Tours, TheSecondMatchBeginsWithASponsor) {
  const auto isEnabled = [&](const char* button) { return Seen(button)->Find<Button>()->IsEnabled(); };
  const auto pressBack = [&] {
    Input::InjectKey(KeyCode::Escape, true);
    world.Step();
    Input::InjectKey(KeyCode::Escape, false);
    Pass(1);
  };
  StartClient("Theo", "tours3");
  GoHome();
  Click("ButtonPlay");
  Await<FTECoverPanel>();
  Look("sponsor-missing");
  ASSERT_FALSE(HasFailure());
  for (const auto* room : world.Root()->FindAllInChildren<RoomSelectEntry>()) {
    EXPECT_EQ(room->gameObject->FindByName("ButtonRoomInfo")->IsActiveInTree(), room->IsLocked())
        << "only locked rooms should have an info button during the tour";
  }
  EXPECT_TRUE(Reads("Open after your first games"));
  EXPECT_FALSE(isEnabled("ButtonSoftCurrency") || isEnabled("ButtonHardCurrency"));
  EXPECT_TRUE(isEnabled("ButtonBack"));
  pressBack();  // does the same as the back button
  RunUntil([&] { return !Find<RoomSelectPanel>() && IsFree("ButtonPlay"); });
  Click("ButtonPlay");
  RunUntil([&] { return IsFree("Button_SponsorActivate"); });
  Click("Button_SponsorActivate");

  Await<SponsorChoosePanel>();
  RunUntil([&] { return IsFree("ButtonActivateNow"); });
  Look("sponsor-choice");
  ASSERT_FALSE(HasFailure());
  EXPECT_TRUE(isEnabled("ButtonHardCurrency"));
  EXPECT_FALSE(IsFree("ButtonBack"));
  Click("ButtonActivateNow");
  RunUntil([&] { return IsFree("ButtonBack"); });
  Look("sponsor-chosen");
  const int profiles = CallsOf("GetProfile");
  for (const bool isPaused : {true, false}) Application::SetPaused(isPaused);
  RunUntil([&] { return CallsOf("GetProfile") > profiles; });
  Pass(1);
  EXPECT_TRUE(SponsorLogic::IsSponsorshipActive()) << "the sponsor from the tour should survive a profile reload";

  Me().coins = 99;  // Players who can't pay for the match may leave.
  Click("ButtonBack");
  Await<RoomSelectPanel>();
  RunUntil([&] { return Find<FTECoverPanel>(); });
  Look("sponsor-room-too-dear");
  EXPECT_TRUE(isEnabled("ButtonBack"));
  pressBack();
  RunUntil([&] { return !Find<RoomSelectPanel>() && IsFree("ButtonPlay"); });
  Me().coins = 100;
  Click("ButtonPlay");

  Await<RoomSelectPanel>();
  RunUntil([&] { return Find<FTECoverPanel>() && !isEnabled("ButtonBack"); });
  Look("sponsor-room");
  pressBack();
  EXPECT_TRUE(Find<RoomSelectPanel>());
  Find<MPCoinGameSelectionCommand>()->Destroy();
  Pass(0.1);
  for (const char* button : {"ButtonBack", "ButtonSoftCurrency", "ButtonHardCurrency"}) {
    EXPECT_TRUE(isEnabled(button)) << button;
  }
}
