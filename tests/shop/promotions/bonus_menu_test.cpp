/*
 * Drives the bonus menu, from the inbox, goals and codes to the spinner, scratch cards, login
 * calendar and daily streak, in a client on a local test server. Typically a test opens a section,
 * provokes a reply, a failure or a change of date, and checks the screen, the profile in Me() and
 * the number of requests. The menu locks its column while a reward is fetched or shown, so
 * AwaitUnlock marks the end of such a step. Apart from the new player's, the balances build on
 * 125,000 coins and 4,200 credits.
 */
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/input/PressKey.h"
#include "engine/object/Clock.h"
#include "engine/sound/SoundSource.h"
#include "menu/TopHomeMenuPanel.h"
#include "net/LostLine.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "progression/achievements/ViewAchievementsPanel.h"
#include "progression/goals/ViewGoalsPanel.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/promotions/PromotionsTest.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "shop/promotions/bonus/daily/ConsecutiveDayBonusPanel.h"
#include "shop/promotions/bonus/daily/DailyRewardsEntry.h"
#include "shop/promotions/bonus/games/ScratchPopupPanel.h"
#include "shop/promotions/bonus/games/ScratcherEntry.h"
#include "shop/promotions/bonus/games/SpinnerEntry.h"
#include "social/inbox/InboxEntry.h"
#include "ui/NoClickPanel.h"
#include "ui/dialogs/EnterCodePanel.h"

namespace {
struct BonusMenu : PromotionsTest {
  void OpenMenu() {
    GoHome();
    Click("ButtonDailyBonus");
    Await<BonusMenuPanel>();
  }
  // Opens the menu first if needed, then waits for both the view and the end of the column's lock.
  // The wait also ends when the test has failed, so the result can be null and has to be checked
  // before use.
  template <class View>
  View* Open(const char* button) {
    if (!Find<BonusMenuPanel>()) OpenMenu();
    Click(button);
    RunUntil([&] { return Find<View>() && !IsLocked(); });
    return Find<View>();
  }
  bool IsLocked() { return Find<BonusMenuPanel>()->IsColumnLocked(); }
  void AwaitUnlock() {
    RunUntil([&] { return !IsLocked(); });
  }
  void LookAtMenu(const std::string& name) { Look(name, Find<BonusMenuPanel>()->gameObject); }
  bool HasBlip(const char* button) { return Seen(button)->FindByName("blipSection")->IsActive(); }
  // Click looks objects up by name, so the part to tap gets a name that is unique to its day: for
  // day 6 it becomes "TappedDay6". Renaming needs the day to exist, which a failed wait doesn't
  // ensure.
  void TapDay(int day) {
    const std::string name = "Day" + std::to_string(day);
    RunUntil([&] { return Seen(name) && !Find<NoClickPanel>(); });
    if (!HasFailure()) Seen(name)->Children().front()->name = "Tapped" + name;
    Click("Tapped" + name);
  }
  void ExpectSilence(double seconds) {  // in single frames: one long wait would time out
    // The end is a time and not a number of passes, so it doesn't matter how long a frame takes.
    // Stopping at the first failure keeps one loader from being reported in every frame.
    for (const double end = Clock::Time() + seconds; Clock::Time() < end && !HasFailure();) {
      Pass(0.001);
      EXPECT_FALSE(MultiLoader::IsAnyShown() || Find<ErrorDialogPanel>())
          << "background loading should show neither a loader nor an error";
    }
  }
  void Redeem(const std::string& code) {
    Type("CodeInput", code);
    Click("ButtonRedeemCode");
  }
};
}  // namespace

TEST_F(BonusMenu, EverySectionOpensAndBackLeadsHome) {
  Open<InboxEntry>("ButtonInbox");
  AwaitText("You have: ");
  LookAtMenu("bonus-inbox");
  Open<ViewGoalsPanel>("ButtonGoals");
  EXPECT_FALSE(Reads("You have: "));
  Look("bonus-goals", nullptr);
  Open<ViewAchievementsPanel>("ButtonAchievements");
  Open<EnterCodePanel>("ButtonEnterCode");
  LookAtMenu("bonus-code");
  Open<SpinnerEntry>("ButtonSpinner");
  AwaitText("1 spin");
  EXPECT_TRUE(HasBlip("ButtonSpinner"));
  PressBack();
  RunUntil([&] { return !Find<BonusMenuCommand>() && Find<TopHomeMenuPanel>(); });
}

TEST_F(BonusMenu, BalancesOpenTheGoals) {
  OpenMenu();
  Click("ButtonHardCurrency");
  Click("ButtonSeeGoals");
  // The goals are opened from the purchase window, which has to go too, so that back leads home
  // and not there.
  RunUntil([&] { return Find<ViewGoalsPanel>() && !Find<PurchaseFlowPanel>(); });
  Pass(1);
  Look("bonus-goals-from-balances", nullptr);
  PressBack();
  RunUntil([&] { return !Find<BonusMenuCommand>() && Find<TopHomeMenuPanel>(); });
}

TEST_F(BonusMenu, LongTextsFitOnALowScreen) {
  OpenMenu();
  for (const std::string language : {"de", "fr"}) {
    StringTable::SetLanguageByCode(language);
    for (const std::string button : {"EnterCode", "Spinner", "Scratcher", "DailyBonusSection", "DailyXP"}) {
      Click("Button" + button);
      Pass(2);
      Photograph("bonus-low-" + button, 1624, 750);
      EXPECT_THAT(CheckPanel(Find<BonusMenuPanel>()->gameObject), testing::IsEmpty()) << language << button;
    }
  }
}

TEST_F(BonusMenu, CalendarRewardIsCollectedOnce) {
  OpenMenu();
  // Tapping day 6 just describes its reward. Nothing is collected, so the blip has to stay.
  TapDay(6);
  AwaitText("2,500 coins");
  EXPECT_TRUE(HasBlip("ButtonDailyBonusSection"));
  LookAtMenu("bonus-calendar");

  // The failure hits one call. The column has to unlock after it, so that the same day can be
  // tapped again and pay its 20 credits once.
  server.Fault("kind=errorCode&value=1&operation=RedeemLoginCalendarRewards");
  TapDay(4);
  CloseDialog();
  AwaitUnlock();
  TapDay(4);
  AwaitText("Come back tomorrow");
  RunUntil([&] { return Seen("ButtonContinue"); });
  Look("bonus-calendar-reveal", nullptr);
  PressBack();  // closes the reveal, and not the menu
  AwaitUnlock();
  EXPECT_FALSE(HasBlip("ButtonDailyBonusSection"));
  ExpectBalance(125000, 4220);

  KillClientAndStartAgain();
  OpenMenu();
  AwaitText("Collected");
  EXPECT_FALSE(HasBlip("ButtonDailyBonusSection"));
}

TEST_F(BonusMenu, WithoutACalendarTheStreakShows) {
  GoHome();
  // Emptied after the client has reached home with its profile, and before the menu opens and
  // chooses between calendar and streak.
  Me().activeLoginCalendars.clear();
  OpenMenu();
  AwaitText("60 XP");
  EXPECT_FALSE(Seen("ButtonDailyRewards"));
  EXPECT_EQ(CallsOf("GetPlayerLoginCalendar"), 0);
  LookAtMenu("bonus-no-calendar");
}

TEST_F(BonusMenu, CalendarDaysThatUnlockOnScreenAreRevealedInOrder) {
  GoHome();
  // Builds a period that starts the given number of seconds from now, in Unix milliseconds: 2
  // becomes now + 2000. It isn't marked as unlocked, so CanCollect has to turn true when the start
  // passes.
  const auto day = [](int number, const char* artwork, int startsIn) {
    return Format(R"(<e PeriodCode="{0}" ArtworkUri="{1}" UtcPeriodStart="{2}"/>)",
                  {number, artwork, DateTime::UtcNow().ToUnixMilliseconds() + startsIn * 1000});
  };
  server.NextReply("GetPlayerLoginCalendar",
                   R"(<response ERR="0"><Calendar><Periods>)" + day(1, R"(Calendar\Gone\Day1)", 2) +
                       day(2, R"(Calendar\Week\Day2)", 2) + "</Periods></Calendar></response>");
  // The reply names day 9 before day 1, yet the reveals are expected by day number, 1 and then 9.
  server.NextReply("RedeemLoginCalendarRewards", R"(<response ERR="0"><Rewards>
      <e CalendarPeriod="9"><Rewards><e Type="AddSpins" Quantity="2"/></Rewards></e>
      <e CalendarPeriod="1"><Rewards><e Type="AddScratchers" Quantity="1"/></Rewards></e></Rewards></response>)");
  OpenMenu();
  RunUntil([&] { return Seen("Day1") && Seen("Day1")->FindInChildren<DailyRewardsEntry>()->CanCollect(); });
  AwaitText("Collect");
  TapDay(1);
  AwaitText("Reward of day 1");
  AwaitText("1 scratch card");
  Click("ButtonContinue");
  AwaitText("Reward of day 9");
  AwaitText("2 spins");
  Look("bonus-calendar-spins", nullptr);
  Click("ButtonContinue");
  AwaitUnlock();

  // The latest possible start lies ahead of the device's clock, so the flag alone has to make this
  // day collectable.
  const LoginCalendarPeriod begunOnTheServer{.isUnlocked = true, .start = DateTime::Latest()};
  EXPECT_TRUE(begunOnTheServer.CanCollect())
      << "an unlocked day should be collectable even if the device's clock is slow";
}

TEST_F(BonusMenu, StreakUpdatesWhenANewDayBegins) {
  OpenMenu();
  Me().consecutiveDaysPlayedCount = 4;
  // Copied before serverTime is set back, so the last round lies five seconds after the server's
  // time.
  Me().lastGameFinishedDate = Me().serverTime;
  Me().serverTime = Me().serverTime - TimeSpan::FromSeconds(5);  // The device's clock is fast.
  Click("ButtonDailyXP");
  const std::string played = TextOf("dailyBonusInfoLabel");
  // Stops three seconds before the day ends, where the text must still be the old one. The longer
  // pass below crosses that end and stops shortly after it, which is why the timer then starts
  // with 23:59.
  world.Step((BonusLogic::EndOfToday() - DateTime::UtcNow()).TotalSeconds() - 3);
  LookAtMenu("bonus-last-seconds");
  EXPECT_EQ(TextOf("dailyBonusInfoLabel"), played);
  Pass(5);
  LookAtMenu("bonus-new-day");
  EXPECT_NE(TextOf("dailyBonusInfoLabel"), played);
  EXPECT_THAT(TextOf("dailyBonusTimerLabel"), testing::StartsWith("23:59"));
  EXPECT_THAT(TextOf("todayEarnLabel"), testing::HasSubstr("75")) << "the new day should bring the announced reward";
}

TEST_F(BonusMenu, AStreakEndsWithADayWithoutARound) {
  OpenMenu();
  Me().consecutiveDaysPlayedCount = 1;
  // A round 24 hours ago belongs to yesterday, so the streak lasts until today ends. Stepping over
  // that end without a new round breaks it.
  Me().lastGameFinishedDate = Me().serverTime - TimeSpan::FromHours(24);
  Click("ButtonDailyXP");
  EXPECT_EQ(TextOf("dailyBonusInfoLabel"), StringTable::GetString("ConsecutiveDayBonusPanel.playround"));
  EXPECT_THAT(TextOf("todayEarnLabel"), testing::HasSubstr("60"));
  LookAtMenu("bonus-second-day");
  world.Step((BonusLogic::EndOfToday() - DateTime::UtcNow()).TotalSeconds());
  Pass(3);
  EXPECT_EQ(TextOf("dailyBonusInfoLabel"), StringTable::GetString("ConsecutiveDayBonusPanel.firstdaymessage"));
  EXPECT_FALSE(Seen("todayEarnLabel"));
  LookAtMenu("bonus-streak-over");
}

TEST_F(BonusMenu, TheStreakShowsWhatTheNextRoundBrings) {
  OpenMenu();
  Me().consecutiveDaysPlayedCount = 4;
  // With a round finished today, the next reward is tomorrow's. The blip shows until the section
  // has been opened.
  Me().lastGameFinishedDate = Me().serverTime;
  EXPECT_TRUE(BonusLogic::DisplayDailyXPBonusBlip());
  Click("ButtonDailyXP");
  EXPECT_THAT(TextOf("tomorrowEarnLabel"), testing::HasSubstr("75"));
  EXPECT_FALSE(BonusLogic::DisplayDailyXPBonusBlip());
  EXPECT_EQ(TextOf("dayNumberLabel"), "3");
  LookAtMenu("bonus-streak");
  Click("ButtonHelp");
  AwaitText("Miss a day");
  Look("bonus-streak-help", nullptr);

  const auto panel = CreateConsecutiveDayBonusPanel();
  panel->Init(ConsecutiveDayBonusPanel::DisplayType::Tomorrow);
  AwaitText("Congratulations!");
  RunUntil([&] { return panel->gameObject->FindByName("tomorrowParent")->IsActive(); });
  Look("bonus-streak-panel", panel->gameObject);
}

TEST_F(BonusMenu, TheReelStopsOnThePrizeAlsoAfterAFailure) {
  SpinnerEntry* spinner = Open<SpinnerEntry>("ButtonSpinner");
  ASSERT_TRUE(spinner);
  LookAtMenu("bonus-spinner");
  server.Fault("kind=errorCode&value=1&operation=Spin");
  Click("ButtonSpin");
  // Back must not leave while the spin is under way: the menu has to be there still when the error
  // appears.
  PressBack();
  ASSERT_TRUE(Find<BonusMenuCommand>());
  CloseDialog();
  AwaitUnlock();
  EXPECT_FALSE(spinner->gameObject->Find<SoundSource>());

  Click("ButtonSpin");
  // ButtonSpin is clicked four times in this test, but two requests are expected: the refused one
  // and the first after it. This click comes during the spin, and the last one when no spin is
  // left.
  Click("ButtonSpin");
  ApplicationEventManager::PressBackKey();
  Await<SpinnerWinnerPopupPanel>();
  const auto winner = spinner->FindCell(SpinnerEntry::Prize::PrizeItem::Coins, 250);
  // The winner's height is its own offset plus the reel's, and the reel stops where the sum is 0:
  // a cell at 120 needs the reel at -120.
  EXPECT_NEAR(winner->gameObject->transform.LocalPosition().y + Seen("Reel")->transform.LocalPosition().y, 0, 0.01);
  Look("bonus-spinner-prize", nullptr);
  PressBack();
  AwaitUnlock();
  ExpectBalance(125250, 4200);
  AwaitText("Next spin in");
  Click("ButtonSpin");
  EXPECT_FALSE(IsLocked());
  EXPECT_EQ(CallsOf("Spin"), 2);
}

TEST_F(BonusMenu, TheNextDaysSpinComesByItself) {
  Open<SpinnerEntry>("ButtonSpinner");
  int calls = CallsOf("GetProfile");
  Clock::SetByHand((DateTime::UtcNow() + TimeSpan::FromHours(30)).Ticks());
  Click("ButtonSpin");
  Await<SpinnerWinnerPopupPanel>();
  EXPECT_EQ(CallsOf("GetProfile"), calls)
      << "a fast device clock should not trigger an early request for the next spin";
  PressBack();
  AwaitUnlock();
  AwaitText("Next spin in");

  // After a failed request the client tries again, but not all the time.
  calls = CallsOf("GetProfile");
  server.Fault("kind=errorCode&value=1&times=0&operation=GetProfile");
  // Starts two seconds before the next spin is due, while profile requests keep failing. Two to
  // four tries in the remaining 198 seconds mean one roughly every 50 to 100 seconds.
  Clock::SetByHand((Me().newSpinnerDate - TimeSpan::FromSeconds(2)).Ticks());
  ExpectSilence(200);
  EXPECT_GE(CallsOf("GetProfile"), calls + 2);
  EXPECT_LE(CallsOf("GetProfile"), calls + 4);
  server.Post(server.Http() + "/control/clear", "");
  server.BeginNewDay();
  {
    // The line is lost for this block and comes back when the object is destroyed at the closing
    // brace. The spin then has to arrive without a click.
    const LostLine lost;
    ExpectSilence(100);
  }
  EXPECT_EQ(Me().coinSpinCount, 0);
  RunUntil([&] { return Me().coinSpinCount == 1; });
  AwaitText("1 spin");
  EXPECT_TRUE(HasBlip("ButtonSpinner"));
  LookAtMenu("bonus-after-midnight");
}

TEST_F(BonusMenu, FailedLanguageLoadWithTheNextSpinShowsNoError) {
  GoHome();
  const auto choice = New<SetLanguageRequest>();  // made on another device
  choice->languageId = LanguageId::German;
  Send(choice);
  server.Fault("kind=status&value=404&times=0&operation=/tablet/StringTables/de/StringTable.xml");
  // No spin left and a due date in the past make the client fetch the profile, which brings the
  // language chosen above. Its string table can't be loaded, but the language code still changes
  // to "de".
  Me().coinSpinCount = 0;
  Me().newSpinnerDate = DateTime::UtcNow() - TimeSpan::FromSeconds(2);
  RunUntil([&] { return StringTable::LanguageCode() == "de"; });
  ExpectSilence(30);
}

TEST_F(BonusMenu, ThreeCellsMatchAndTheCoinsCountOnce) {
  ScratcherEntry* card = Open<ScratcherEntry>("ButtonScratcher");
  ASSERT_TRUE(card);
  LookAtMenu("bonus-scratcher");
  Click("ButtonReveal");
  RunUntil([&] { return Me().coinScratcherCount == 0; });
  Look("bonus-scratching", nullptr);
  Pass(1.1);
  Photograph("bonus-scratched");
  // The balance is 125,000 + 750, so it includes the prize already. Adding it again at the reveal
  // would give 126,500.
  PlayerLogic::SetCoinBalance(125750);  // The server's event comes before the prize is shown.
  Await<ScratchPopupPanel>();
  std::map<int, int> cellsOf;
  for (const auto* cell : card->gameObject->FindAllInChildren<ScratcherPrizeEntry>()) ++cellsOf[cell->TotalCoins()];
  // Both sides must agree for each amount: 750 with three cells gives true and true, an amount
  // with two cells false and false. A cell without coins fails, as the left side is true for 0.
  for (const auto& [coins, cells] : cellsOf) EXPECT_EQ(cells >= 3 || coins == 0, coins == 750) << coins;
  EXPECT_EQ(cellsOf[750], 3);
  Look("bonus-scratcher-prize", nullptr);
  Click("ButtonCollect");
  AwaitUnlock();
  EXPECT_FALSE(Seen("ButtonReveal"));
  ExpectBalance(125750, 4200);

  Me().coinScratcherCount = 1;
  // Writing the count doesn't tell the screen, so this call has the section offer the card again.
  PlayerLogic::PlayerUpdate();
  server.NextReply("Scratch", R"(<response ERR="0"><ScratcherResults><e Coins="5"/></ScratcherResults></response>)");
  Click("ButtonReveal");
  AwaitUnlock();  // The reply has no winner and too few results.
}

TEST_F(BonusMenu, CodeCanBeRedeemedOnce) {
  Open<EnterCodePanel>("ButtonEnterCode");
  Redeem("no such code");
  AwaitText("We don't know this code");
  Look("bonus-code-wrong", nullptr);
  Click("ButtonCancel");

  Redeem("lucky");
  Await<MultiPackOpeningCommand>();
  RunUntil([&] {
    if (GameObject* button = Seen("ButtonGeneric")) UiInput::Click(button);
    return Reads("Scratch card");  // the last prize, after the credits
  });
  Pass(1);  // until the card has turned
  Look("bonus-code-prizes", nullptr);
  TapThroughPackOpening();
  AwaitUnlock();
  // The code is worth five spins, which turn one into six, and 25 credits.
  EXPECT_EQ(Me().coinSpinCount, 6);
  ExpectBalance(125000, 4225);

  Click("ButtonRedeemCode");
  AwaitText("already used");
  Pass(1);
  // Return has to close the message and nothing more: neither send the code again nor close the
  // menu.
  PressKey(KeyCode::Return);
  Pass(1);
  EXPECT_FALSE(Reads("already used"));
  EXPECT_TRUE(Find<BonusMenuCommand>());
}

TEST_F(BonusMenu, LostReplyForACodeStillDeliversItsRewards) {
  Open<EnterCodePanel>("ButtonEnterCode");
  server.Fault("kind=status&value=503&operation=/campaign/lucky/redeem");
  Redeem("lucky");
  AwaitText("No answer from the server");
  // Read without another wait, so the new profile has to be there when the message appears. The
  // server redeems the code although it answers 503.
  EXPECT_EQ(Me().coinSpinCount, 6);
  ExpectBalance(125000, 4225);
}

TEST_F(BonusMenu, ANewPlayerBeginsAtDayOneWithASpinAndAScratcher) {
  Arrive("Tilly", "trained3");
  EXPECT_EQ(Me().coinSpinCount, 1);
  EXPECT_EQ(Me().coinScratcherCount, 1);
  OpenMenu();
  TapDay(1);
  AwaitText("Reward of day 1");
  Click("ButtonContinue");
  AwaitUnlock();
  ExpectBalance(1000, 200);
  Open<SpinnerEntry>("ButtonSpinner");
  AwaitText("Pull the lever!");
  Look("bonus-spinner-tip", nullptr);
}
