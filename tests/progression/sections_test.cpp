/*
 * Plays the goals and achievements sections of the bonus menu in a running client: collecting,
 * milestone rewards, memberships, day and week changes, failed starts and news banners. A test
 * opens a section from the home menu, waits for its rows, acts through buttons and then checks
 * balances, texts and the number of server calls. Those counts also serve as signals that a list
 * has been loaded again. The device's clock and the server's clock can be moved apart, which
 * several tests use around the end of a day or week.
 */
#include "account/LoginCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/object/Clock.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/session/GetEventsRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/RoundTest.h"
#include "play/game/select/GameSelectionCommand.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/achievements/AchievementsCompleteModalPanel.h"
#include "progression/achievements/ViewAchievementsPanel.h"
#include "progression/goals/GoalRewardsModalPanel.h"
#include "progression/goals/GoalsCommand.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "progression/goals/ViewGoalsPanel.h"
#include "progression/rewards/GoalsAchievementsNotificationPanel.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
struct GoalsAndAchievements : RoundTest {
  using Banner = GoalsAchievementsNotificationPanel;
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }

  // Returns early if the home screen was not reached, since the menu command looked up below would
  // be missing.
  void Open(BonusMenuDeepLink::Section section) {
    GoHome();
    if (HasFailure()) return;
    const auto link = std::make_shared<BonusMenuDeepLink>();
    link->startSection = section;
    Find<TopMainMenuCommand>()->DispatchDeepLink(link);
  }
  void OpenGoals() {
    Open(BonusMenuDeepLink::Section::Goals);
    AwaitRows<GoalsProgressEntry>();
  }
  void OpenAchievements() {
    Open(BonusMenuDeepLink::Section::Achievements);
    AwaitRows<AchievementsProgressEntry>();
  }
  // Rows appear once the section's data has arrived, so one row tells that the list is filled. The
  // extra second lets the screen settle before a test clicks or measures.
  template <class Row>
  void AwaitRows() {
    Await<Row>();
    Pass(1);
  }
  void Look(const std::string& picture) {
    Pass(0.6);
    Photograph(picture);
  }
  // Clicks the button of the first goal of this type and returns at once, because the click may
  // replace the list being walked. A type that is not listed fails the test.
  void Go(const std::string& type) {
    AwaitRows<GoalsProgressEntry>();
    if (HasFailure()) return;
    for (const auto& row : Find<ViewGoalsPanel>()->goals) {
      if (row->goal.goalType == type) return void(UiInput::Click(row->goButton->gameObject));
    }
    FAIL() << type;
  }
  void FetchEvents() {  // without waiting for the next poll
    // Asks the server for events directly and passes them to the handler by hand, so that the
    // client reacts as it would after its own poll.
    const auto request = New<GetEventsRequest>();
    Send(request);
    RavorerRequestHandler::Instance().DispatchEvents(request->response->events);
  }
  // The event must be on the server before it is fetched.
  void Push(const std::string& event) {
    server.Post(server.Http() + "/control/event", event);
    FetchEvents();
  }
};
}  // namespace

TEST_F(GoalsAndAchievements, CollectedGoalAddsStarsAndPaysTheMilestone) {
  OpenGoals();
  ASSERT_FALSE(HasFailure());
  Look("goals");
  Photograph("goals-wide", 1624, 750);
  EXPECT_EQ(Find<ViewGoalsPanel>()->goals.front()->goal.goalType, "EVENT_ENTER_SHOWDOWN");
  const auto credits = Me().credits;
  // The first collect is refused. After the dialog the goals are loaded a second time, and the
  // reward must still be there to collect.
  server.Fault("operation=RedeemPlayerGoal&kind=errorCode&value=1");
  Click("ButtonCollect");
  Look("goals-failure");
  CloseDialog();
  RunUntil([&] { return CallsOf("GetPlayerGoals") == 2; });
  AwaitRows<GoalsProgressEntry>();

  Click("ButtonCollect");
  // The label is looked up before the counting starts, so the test can watch its text change.
  const Ref<Label> stars =
      Find<ViewGoalsPanel>()->gameObject->FindInChildren<WeeklyRewardsHeaderEntry>()->currentStarsLabel;
  // The number counts up one by one: 38 is seen on the way, and 41 must be reached by the time the
  // reward appears.
  RunUntil([&] { return stars->Text() == "38"; });
  Pass(0.2);
  Photograph("goals-stars");
  Await<GoalRewardsModalPanel>();
  EXPECT_EQ(stars->Text(), "41");
  RunUntil([&] { return Seen("ButtonContinueGrey"); });
  Look("goals-reward");
  Click("ButtonContinueGrey");
  // Leaving the reward loads the goals a third time, now without anything to collect.
  RunUntil([&] { return CallsOf("GetPlayerGoals") == 3; });
  Pass(1);
  EXPECT_EQ(Me().credits, credits + 20);
  Look("goals-after");
  EXPECT_FALSE(Seen("ButtonCollect"));
}

TEST_F(GoalsAndAchievements, UncollectedStarsCountForThePastWeek) {
  OpenGoals();
  EXPECT_TRUE(Seen("ButtonCollect"));
  const DateTime week = DateTime::FromUnixMilliseconds(GoalsConfig::Instance().utcWeekEnd);
  const int seconds = 7 * 24 * 3600;
  server.Fault("operation=GetPlayerGoals&kind=errorCode&value=1");
  // Moves only the device's clock past the end of the week. The server still counts the old week,
  // so the reloaded list keeps its collect button, and the failed reload in between must not raise
  // a dialog.
  world.Step(seconds);
  RunUntil([&] { return CallsOf("GetPlayerGoals") == 3; });  // The device's clock is ahead.
  EXPECT_TRUE(Seen("ButtonCollect") && !Find<ErrorDialogPanel>());
  // Now the server's week ends as well: the list changes, the week end moves on and the stars
  // start again at 0.
  server.LetTimePass(seconds);
  RunUntil([&] { return !Seen("ButtonCollect"); });
  Look("goals-next-week");
  EXPECT_FALSE(Seen("ButtonCollect"));
  EXPECT_GT(DateTime::FromUnixMilliseconds(GoalsConfig::Instance().utcWeekEnd), week);
  EXPECT_EQ(GoalsConfig::Instance().currentStars, 0) << "uncollected stars should not count for the new week";
}

// Milestones have no collect button: the last star brings the reward, however it was earned.
TEST_F(GoalsAndAchievements, MilestoneIsPaidWhenTheCollectReplyIsLost) {
  OpenGoals();
  // The client learns nothing from its collect request and reports an error, but the milestone
  // reward must still be presented.
  server.Fault("operation=RedeemPlayerGoal&kind=drop&times=0");
  Click("ButtonCollect");
  CloseDialog();
  Await<GoalRewardsModalPanel>();
}
TEST_F(GoalsAndAchievements, MilestoneIsPaidWhenStarsArriveAtTheEndOfTheDay) {
  OpenGoals();
  constexpr int day = 24 * 3600;
  // Nothing is collected here. The stars of the finished goal arrive when the day ends, and they
  // complete the milestone while the list is open.
  SkipTime(day);
  Await<GoalRewardsModalPanel>();
}

TEST_F(GoalsAndAchievements, MilestoneIsPaidWhenTheGoalsOpenTheNextDay) {
  OpenGoals();
  // The section is closed before the server's day ends, so the reward has to come from opening it
  // again. Open is used because OpenGoals would wait for rows first.
  PressBack();
  RunUntil([&] { return !Find<ViewGoalsPanel>(); });
  server.LetTimePass(24 * 3600);
  Open(BonusMenuDeepLink::Section::Goals);
  Await<GoalRewardsModalPanel>();
}
TEST_F(GoalsAndAchievements, RewardOffersTheMembershipOnlyUntilTheWeekEnds) {
  constexpr int week = 7 * 24 * 3600;
  OpenGoals();
  Click("ButtonCollect");
  RunUntil([&] { return Seen("ButtonUpgrade"); });
  // The week ends on the device while the reward is on screen. The offer to upgrade must
  // disappear, but the player must still be able to continue.
  world.Step(week);
  Pass(0.5);
  Look("goals-reward-after-week");
  EXPECT_TRUE(Seen("ButtonContinueGrey") && !Seen("ButtonUpgrade"));
}
// The rewards of a membership bought in the week's last minute come by inbox message.
TEST_F(GoalsAndAchievements, WeekEndingDuringAMembershipPurchaseCausesNoError) {
  constexpr int week = 7 * 24 * 3600;
  OpenGoals();
  Click("ButtonAllRewards");
  for (const char* button : {"ButtonUpgrade", "ButtonPlus", "ButtonGetItem", "ButtonCloseReceipt"}) Click(button);
  // The week ends between the purchase and the return to the list. Closing the page must then lead
  // to fresh goals, without an error, a reward or a call to redeem the old milestone.
  SkipTime(week);
  Click("ButtonClose");
  AwaitRows<GoalsProgressEntry>();
  EXPECT_FALSE(Find<ErrorDialogPanel>() || Find<GoalRewardsModalPanel>());
  EXPECT_EQ(CallsOf("RedeemPlayerGoalMilestone"), 0);
}

TEST_F(GoalsAndAchievements, NewMemberReceivesTheMissedRewards) {
  OpenGoals();
  ASSERT_FALSE(HasFailure());
  const auto coins = Me().coins;
  Click("ButtonAllRewards");
  Look("goals-all");
  Click("ButtonUpgrade");
  Click("ButtonPlus");
  // Joining in the list of rewards makes the already claimed milestone pay its member part. The
  // reward appears after the page is closed and brings 1000 coins.
  Click("ButtonGetItem");
  Click("ButtonCloseReceipt");
  Look("goals-all-plus");
  Click("ButtonClose");
  RunUntil([&] { return Seen("ButtonContinueGrey"); });
  Look("goals-catch-up");
  Click("ButtonContinueGrey");
  EXPECT_EQ(Me().coins, coins + 1000);
  // Events fetched afterwards must not add the same coins a second time.
  FetchEvents();
  Pass(1);
  EXPECT_EQ(Me().coins, coins + 1000);
  // Plus opens its own lock but not the one for Premier, which still leads to an offer. Closing
  // that offer buys nothing, so the single redeem call stays the only one.
  EXPECT_FALSE(Seen("ButtonPlusLock"));
  Click("ButtonPremierLock");
  Click("ButtonCloseUpgrade");
  Pass(1);
  EXPECT_EQ(CallsOf("RedeemPlayerGoalMilestone"), 1);
}

TEST_F(GoalsAndAchievements, MembershipBoughtAtARewardAlsoPaysTheMemberReward) {
  OpenGoals();
  Click("ButtonCollect");
  for (const char* button : {"ButtonUpgrade", "ButtonPlus", "ButtonGetItem", "ButtonCloseReceipt"}) Click(button);
  // This call paid the ordinary reward before the membership was bought. Continuing makes the
  // second call, for the member's part, and the count must stay at 2 once the list is back.
  EXPECT_EQ(CallsOf("RedeemPlayerGoalMilestone"), 1);
  Click("ButtonContinueGrey");
  RunUntil([&] { return CallsOf("RedeemPlayerGoalMilestone") == 2; });
  Click("ButtonContinueGrey");
  AwaitRows<GoalsProgressEntry>();
  Look("goals-after-plus");
  EXPECT_EQ(CallsOf("RedeemPlayerGoalMilestone"), 2);
}

// Three goals are started from the same list. The first start fails with a plain dialog, the
// second because the bag is refused, and after each the list must still work so that the third can
// open the course selection.
TEST_F(GoalsAndAchievements, GoalsCanBeStartedAfterAFailedStart) {
  OpenGoals();
  server.Fault("operation=GameSetup&kind=errorCode&value=1");
  Go("DAILY_PLAY_ROUND");
  CloseDialog();
  server.Fault("operation=GameSetup&kind=errorCode&value=2");  // The bag is refused.
  Go("DAILY_PLAY_CTTH_COURSE");
  Look("goals-bag-refused");
  // For a refused bag the dialog also offers a way to the equipment screen, and its back button
  // returns to the goals.
  Click("Button2_1");
  Await<TopEquipmentCommand>();
  Pass(2);
  Photograph("goals-equipment");
  Click("ButtonBack");
  RunUntil([&] { return !Find<TopEquipmentCommand>(); });
  Go("DAILY_PLAY_STROKE_PLAY_ROUND");
  Await<GameSelectionCommand>();
  Pass(2);
  Photograph("goals-go-course");
}

TEST_F(GoalsAndAchievements, GoButtonStartsARankedRoundThatCompletesAGoal) {
  OpenGoals();
  Go("DAILY_PLAY_ROUND");
  // Screens before the round may ask to continue, so each round of the wait clicks the button
  // until the swing meter is ready.
  RunUntil([&] {
    if (Seen("Button_Continue")) Click("Button_Continue");
    return IsMeterReady();
  });
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Game().GetGameMode(), GameMode::Ranked);
  PlayShot("feet=200");
  PlayShot("feet=6");
  // Sets the regular poll to 60 seconds. A banner within 15 seconds of the swing can then only
  // come from a poll made for the finished hole.
  auto config = MobileConfigRepository::Vars();
  config.settings.defaultPollingRate = 60;
  MobileConfigRepository::Add(config);
  Pass(6);  // until the client has polled at the former rate
  // The server is told the outcome before the swing that will use it.
  server.OrderShot("end=cup");
  Swing(0.5F);
  const double swungAt = Clock::RealTime();
  const Ref<Banner> banner(Await<Banner>());
  EXPECT_LT(Clock::RealTime() - swungAt, 15) << "the banner should not wait for the regular poll";
  Look("goals-banner");
  EXPECT_EQ(TextOf("headerLabel"), "Goal reached!");
  // Both rectangles are measured relative to the root, as they must share one coordinate space to
  // be compared.
  const GameObject* root = world.Root();
  EXPECT_FALSE(Widget::BoundsOf(Seen("place"), root).Overlaps(Widget::BoundsOf(Seen("scoreScroll"), root)))
      << "the banner should not cover the scores";
  // The banner goes away without a click.
  RunUntil([&] { return !banner; });
}

// When the goals cannot be loaded, closing the dialog must end the section's command and leave the
// menu usable.
TEST_F(GoalsAndAchievements, FailedSectionReturnsToTheMenu) {
  GoHome();
  server.Fault("operation=GetPlayerGoals&kind=errorCode&value=1");
  Open(BonusMenuDeepLink::Section::Goals);
  CloseDialog();
  RunUntil([&] { return !Find<GoalsCommand>() && Seen("ButtonDailyRewards"); });
}

TEST_F(GoalsAndAchievements, AchievementsAreCollectedSinglyOrAllAtOnce) {
  OpenAchievements();
  ASSERT_FALSE(HasFailure());
  Look("achievements");
  const auto coins = Me().coins;
  Click("ButtonCategory");
  Look("achievements-categories");
  // The back key closes the list of categories and leaves the section open.
  PressBack();
  EXPECT_FALSE(Seen("OptionCourses"));
  Click("ButtonCategory");
  Click("OptionCourses");
  Look("achievements-courses");
  // The courses category has two achievements and none of them is ready, so collecting all is
  // disabled. The test returns to the general category to collect.
  EXPECT_EQ(Find<ViewAchievementsPanel>()->achievements.size(), 2U);
  EXPECT_FALSE(Find<ViewAchievementsPanel>()->collectAllButton->IsEnabled());
  Click("ButtonCategory");
  Click("OptionGeneral");

  Click("ButtonCollect");
  Await<AchievementCompletedEntry>();
  EXPECT_EQ(TextOf("achievementName"), "High flyer");
  Click("ButtonContinue");
  // The list is loaded again after a single reward; the next click needs the new rows.
  RunUntil([&] { return CallsOf("GetPlayerAchievementProgress") == 2; });
  AwaitRows<AchievementsProgressEntry>();

  Click("ButtonCollectAll");
  Click("skipSection");
  Pass(1.5);  // Without skipping, the three rewards take five seconds.
  ASSERT_TRUE(Seen("ButtonContinue") && Seen("ButtonContinue")->Find<Button>()->IsEnabled());
  Look("achievements-rewards");
  EXPECT_EQ(world.Root()->FindAllInChildren<AchievementCompletedEntry>().size(), 3U);
  // One of the collected rewards is a pack, so continuing opens it.
  Click("ButtonContinue");
  const Ref<MultiPackOpeningCommand> opening(Await<MultiPackOpeningCommand>());
  Pass(3);
  Photograph("achievements-pack");
  ASSERT_FALSE(HasFailure());

  // Closing the section also ends the pack opening and the banners' pause.
  Find<TopMainMenuCommand>()->gameObject->FindByName("AchievementsCommand")->Destroy();
  Push(R"(<e Code="185" AchievementId="BIRDIE_COUNT"/>)");
  Await<Banner>();
  EXPECT_FALSE(opening);
  // The collected rewards bring 500 coins twice.
  EXPECT_EQ(Me().coins, coins + 500 + 500);
}

// Collecting reloads the rows, and the scroll position must be the same afterwards, to within one
// unit.
TEST_F(GoalsAndAchievements, TheListKeepsItsPlaceWhenARewardIsCollected) {
  OpenAchievements();
  auto* scroll = Find<ViewAchievementsPanel>()->gameObject->FindInChildren<ScrollView>();
  const auto& rows = Find<ViewAchievementsPanel>()->achievements;
  // Points into the panel's own list of rows, so it must not be used once the achievements have
  // been reloaded.
  const auto ready =
      std::ranges::find_if(rows, [](const auto& row) { return row->collectButton->gameObject->IsActive(); });
  ASSERT_NE(ready, rows.end());
  scroll->SetDragAmount(0, 0.2F);
  scroll->Reveal((*ready)->gameObject);
  Pass(1);
  const float place = scroll->gameObject->transform.LocalPosition().y;
  // Delays the reply, so the client has to hold the position while it waits and not only after a
  // quick refresh.
  server.Fault("kind=delay&value=400&operation=GetPlayerAchievementProgress");
  UiInput::Click((*ready)->collectButton->gameObject);
  Click("ButtonContinue");
  RunUntil([&] { return CallsOf("GetPlayerAchievementProgress") == 2; });
  AwaitRows<AchievementsProgressEntry>();
  EXPECT_NEAR(scroll->gameObject->transform.LocalPosition().y, place, 1);
}

TEST_F(GoalsAndAchievements, AnAchievementLeadsToTheGoalsOrToItsCourse) {
  // Waits for the rows on every call, because each trip away from the section builds the list
  // again.
  const auto go = [&](const std::string& id) {
    AwaitRows<AchievementsProgressEntry>();
    ASSERT_FALSE(HasFailure());
    for (const auto& row : Find<ViewAchievementsPanel>()->achievements) {
      if (row->achievement.id == id) UiInput::Click(row->goButton->gameObject);
    }
  };
  OpenAchievements();
  go("STARS_EARNED");
  AwaitRows<GoalsProgressEntry>();
  Click("ButtonAchievements");
  // The first start of the course's round fails; the same button must then work from the list.
  server.Fault("operation=GameSetup&kind=errorCode&value=1");
  go("BEST_SCORE_BOF");
  CloseDialog();
  go("BEST_SCORE_BOF");
  RunUntil([&] {
    if (Seen("Button_Continue")) Click("Button_Continue");
    return IsMeterReady();
  });
  ASSERT_FALSE(HasFailure());
  EXPECT_EQ(Game().GetGameMode(), GameMode::Ranked);
}

TEST_F(GoalsAndAchievements, BannersWaitForEachOtherAndForTheEndOfAPause) {
  GoHome();
  // While paused, events are still processed but no banner may appear.
  NotificationManagerCommand::PauseNotifications();
  Push(R"(<e Code="185" AchievementId="BIRDIE_COUNT"/>)");
  Push(R"(<e Code="185" AchievementId="EAGLE_COUNT"/>)");
  Push(R"(<e Code="188"/>)");
  // This flag comes from the event pushed last, so once it is set the two achievements before it
  // have been handled too.
  RunUntil([&] { return GoalsConfig::Instance().pendingClaimedCCMilestone; });
  Pass(1);
  EXPECT_FALSE(Find<Banner>());
  // The held banners come in the order of their events. The second one waits until the first has
  // been closed.
  NotificationManagerCommand::ResumeNotifications();
  EXPECT_EQ(TextOf("largeMessageLabel"), "Early bird");
  Look("achievements-banner");
  Click("ButtonClose");
  Pass(1);
  EXPECT_EQ(TextOf("largeMessageLabel"), "High flyer");
}

TEST_F(GoalsAndAchievements, ProfileExpandsTheLevelsOfAnAchievement) {
  GoHome();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<ShowProfileDeepLink>());
  Click("Tab_Awards");
  EXPECT_EQ(TextOf("showdownPlace"), "#4");
  Look("history-badges");
  Click("achievementsCheckbox");
  Click("ToggleLevels");
  Look("history-levels");
  EXPECT_TRUE(Seen("AwardProfileCareerEntry03"));
}

// An account that has just finished its training gets seven goals, without a week timer and
// without an offer to upgrade.
TEST_F(GoalsAndAchievements, ANewPlayerSeesOnlyTheFirstGoals) {
  StartClient("Tilly", "trained3");
  OpenGoals();
  ASSERT_FALSE(HasFailure());
  Look("goals-first");
  EXPECT_EQ(Find<ViewGoalsPanel>()->goals.size(), 7U);
  EXPECT_FALSE(Seen("weekTimerParent"));
  Click("ButtonAllRewards");
  Look("goals-first-all");
  EXPECT_FALSE(Seen("ButtonUpgrade"));
}

TEST_F(GoalsAndAchievements, SaveAccountGoalReturnsToTheList) {
  GoHome();
  // Replaces the server's goals with a single one that asks the player to save the account. It
  // must be set before the section opens and requests them.
  server.Fault("kind=reply&operation=GetPlayerGoals", R"(<response ERR="0"><Goals><FteGoals>
      <e GoalId="f" GoalType="FTE_SAVE_JEX_ACCOUNT" Progress="0" RequiredProgress="1"/></FteGoals></Goals></response>)");
  Open(BonusMenuDeepLink::Section::Goals);
  Go("FTE_SAVE_JEX_ACCOUNT");
  const Ref<LoginCommand> login(Await<LoginCommand>());
  Look("goals-save-account");
  Click("backButton");
  // Going back from the login must both end its command and show the goals again.
  RunUntil([&] { return !login && Seen("ButtonAllRewards"); });
}
