/*
 * Drives the home screen as a player would: clicks named buttons, steps the world until a
 * condition holds, then checks what is on screen or how often the test server was called. Several
 * tests go to the country clubs and back, because opening home anew makes it load and show its
 * news again. Faults, replies and configuration are put in place before the action that reads
 * them, as the order decides what the client meets.
 */
#include "clubs/CCLogic.h"
#include "clubs/joining/CC_AutoJoinClubEntry.h"
#include "clubs/joining/search/CC_SearchPanel.h"
#include "core/config/MobileConfigRepository.h"
#include "core/events/ApplicationEventManager.h"
#include "data/update/UpdateCommand.h"
#include "events/EventDeepLinks.h"
#include "menu/HomeTest.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/FeatureEnds.h"
#include "net/errors/ErrorDialogPanel.h"
#include "progression/goals/GoalsConfig.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "social/SocialDeepLinks.h"
#include "social/friends/FriendsHomePanel.h"
#include "state/player/PlayerLogic.h"

TEST_F(Home, ShowsThePlayerAndFollowsTheBalances) {
  Photograph("home");
  EXPECT_EQ(TextOf("nameAndTierCell"), "Robin");
  PlayerLogic::SetCoinBalance(1234567);
  EXPECT_EQ(TextOf("ButtonSoftCurrency"), "1,234,567");
}

TEST_F(Home, AScreenLeadsBackAndOpensAgain) {
  for (int visit = 0; visit < 2; ++visit) {
    Click("ButtonCountryClubs");
    // Waiting for the entry alone could end while home is still there, so both halves of the
    // change are required before the next click.
    RunUntil([&] { return Find<CC_AutoJoinClubEntry>() && !Find<TopHomeMenuPanel>(); });
    Click("ButtonBack");
    RunUntil([&] { return IsHome(); });
  }
}

TEST_F(Home, ShowsWaitingStarsWithoutFlickering) {
  const auto* call = world.Root()->FindByName("ctaLabel")->Find<Label>();
  const auto reads = [&](const char* text) { return call->Text() == text && call->AlphaOnScreen() > 0.9F; };
  const auto rest = [&] {
    for (int frame = 0; frame < 90; ++frame) {
      LetServerAnswer();
      world.Step();
    }
  };
  rest();
  BonusLogic::UpdateGoalsStatus(false, false);
  GoalsConfig::Instance().isFte = true;
  HeaderCommand::Instance()->ShowGoals();
  rest();
  EXPECT_TRUE(reads("Reach goals, earn rewards"));

  server.Fault("operation=GetPlayerGoalAchievementNotification&kind=delay&value=1500");
  Click("ButtonCountryClubs");
  RunUntil([&] { return Find<CC_AutoJoinClubEntry>() && !Find<TopHomeMenuPanel>(); });
  Click("ButtonBack");
  RunUntil([&] { return reads("Stars are waiting"); });

  HeaderCommand::Instance()->ShowGoals();  // The number of stars arrives later.
  // Unlike rest, this loop does not call LetServerAnswer, and it checks each frame, since a wrong
  // text in just one of them is the flicker.
  for (int frame = 0; frame < 30; ++frame) {
    world.Step();
    ASSERT_TRUE(reads("Stars are waiting")) << "the text should not flicker while the number of stars loads";
  }
  Photograph("home-goals");
}

TEST_F(Home, TheStoreLeadsBackToTheTutorialMatch) {
  PlayerLogic::CurrentPlayer()->fteCurrentStep = "APPAREL";
  // The command is not run. Setting its result by hand asks FeatureEnds::Next directly where this
  // ending leads while the tutorial step is APPAREL.
  const auto rooms = CreateMPGameCommand::Create(nullptr, nullptr);
  rooms->result = CreateMPGameCommand::Result::Zazuraz;
  const auto store = std::dynamic_pointer_cast<ZazUrazDeepLink>(FeatureEnds::Next(*menu, *rooms));
  ASSERT_TRUE(store);
  EXPECT_TRUE(std::dynamic_pointer_cast<CoinRoomFteDeepLink>(store->back));
}

TEST_F(Home, AFailedUpdateCheckShowsNoError) {
  const std::string file = "/tablet/DynamicEnvironmentConfig/Android/VersionConfig.xml";
  server.Fault("kind=status&value=503&times=0&operation=" + file);
  Click("ButtonCountryClubs");
  RunUntil([&] { return Find<CC_AutoJoinClubEntry>() && !Find<TopHomeMenuPanel>(); });
  Click("ButtonBack");
  // Without the count of calls, the wait could end at home before the version file was even
  // requested, and the test would prove nothing.
  RunUntil([&] { return IsHome() && CallsOf(file) > 0; });
  RunUntil([&] { return !BaseCommand::FindCommand<UpdateCommand>(BaseCommand::Root()) || Find<ErrorDialogPanel>(); });
  EXPECT_TRUE(IsHome() && !Find<ErrorDialogPanel>());
}

TEST_F(Home, AFailedClubContestRequestIsRetriedSilently) {
  const std::string method = "clubcontestgetstatus";
  // The argument counts down, one step of the world per second: pass(200, ...) takes at most 200
  // steps, and none if isOver is already true.
  const auto pass = [&](int seconds, const std::function<bool()>& isOver) {
    for (; seconds > 0 && !isOver(); --seconds) {
      LetServerAnswer();
      world.Step(1);
    }
  };
  const auto awaitCalls = [&](int count) {  // The client waits for up to a minute before it asks again.
    pass(200, [&] { return CallsOf(method) >= count || Find<ErrorDialogPanel>(); });
    EXPECT_EQ(CallsOf(method), count);
  };
  server.Fault("kind=status&value=503&times=1&operation=" + method);
  CCLogic::ClubEventHasExpired();
  awaitCalls(2);
  EXPECT_TRUE(IsHome() && !Find<ErrorDialogPanel>());
  // The condition is never true, so all 100 seconds pass, longer than the wait of up to a minute
  // after which a needless request would show.
  pass(100, [] { return false; });
  EXPECT_EQ(CallsOf(method), 2) << "an answered request should not be repeated";

  // If the device's clock is fast, the server's replies still name the old contest.
  auto config = MobileConfigRepository::Vars();
  config.settings.turfWarEnabled = true;
  MobileConfigRepository::Add(config);
  server.Fault("kind=reply&times=2&operation=" + method,
               R"(<response ERR="0"><TurfWarState><e TurfWarEndDate="2024-05-01"/></TurfWarState></response>)");
  CCLogic::ClubEventHasExpired();
  // Two calls came before, two now get the old contest back, and the next one gets an ordinary
  // answer: 2 + 2 + 1 = 5.
  awaitCalls(5);
}

TEST_F(Home, InvitesToFindAClubAfterAGame) {
  auto config = MobileConfigRepository::Vars();
  config.settings.hoursBetweenClubRequest = 24;
  MobileConfigRepository::Add(config);
  // Stops at either outcome, so that the caller can check which of them came.
  const auto comeBack = [&] {
    menu->Destroy();
    menu = TopMainMenuCommand::Create(nullptr, nullptr);
    menu->Run();
    RunUntil([&] { return Find<CC_ClubEntry>() || IsHome(); });
  };
  menu->Destroy();
  menu = TopMainMenuCommand::Create(nullptr, std::make_shared<FriendsDeepLink>());
  menu->Run();
  Await<FriendsHomePanel>();  // the link from the game is followed first
  Click("ButtonBack");
  RunUntil([&] { return IsHome(); });

  comeBack();
  Await<CC_ClubEntry>();
  Click("ButtonBack");
  RunUntil([&] { return IsHome(); });
  comeBack();
  world.Step();
  EXPECT_FALSE(Find<CC_ClubEntry>());  // once a day
}

TEST_F(Home, TheBackKeyAsksToLeaveOnlyAtHome) {
  RunUntil([] { return ApplicationEventManager::PressBackKey(); });
  RunUntil([&] { return Find<ConfirmPanel>() != nullptr; });
  ApplicationEventManager::PressBackKey();
  RunUntil([&] { return Find<ConfirmPanel>() == nullptr; });
  Click("ButtonCountryClubs");
  RunUntil([&] { return Find<CC_AutoJoinClubEntry>() && !Find<TopHomeMenuPanel>(); });
  // The entry is looked for before each press, since a press at home would open the question again
  // and fail the check below.
  RunUntil([&] {
    if (Find<CC_AutoJoinClubEntry>()) ApplicationEventManager::PressBackKey();  // a tour may be in front at first
    return IsHome();
  });
  EXPECT_EQ(Find<ConfirmPanel>(), nullptr);
}
