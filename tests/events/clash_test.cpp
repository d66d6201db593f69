/*
 * Drives the club battle screens through a client that talks to the local test server, and checks
 * panels, texts and player state. A test signs in, reaches the battle's home panel by deep link or
 * by clicks, and then moves between tabs, plays a round or lets time pass. Holes, faults and shots
 * are ordered from the server before the client action that meets them. Battles that end are the
 * main theme: the end may fall before, during or after a player's action.
 */
#include "clubs/ClubBillboards.h"
#include "clubs/CountryClubEvent.h"
#include "clubs/events/CCEventButtons.h"
#include "clubs/joining/CCAutoJoinHomeCommand.h"
#include "clubs/passes/CC_UsePassPanel.h"
#include "core/strings/StringTable.h"
#include "events/EventDeepLinks.h"
#include "events/clash/BattleNavbarPanel.h"
#include "events/clash/BattleTabPanels.h"
#include "events/clash/ClashEventHomePanel.h"
#include "events/clash/ClashNotificationPanel.h"
#include "events/clash/ClashResultsPanel.h"
#include "localserver/RawClient.h"
#include "menu/TopMainMenuCommand.h"
#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/events/EventList.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/RoundTest.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"

namespace {
struct Clash : RoundTest {
  // GoHome has to come before the deep link, because the link is dispatched on the home menu's
  // command. Waiting for the panel at the end lets a test click in it straight away.
  void Open(const char* name, const char* password) {
    StartClient(name, password);
    GoHome();
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<BattleDeepLink>());
    Await<ClashEventHomePanel>();
  }
  void Look(const std::string& name) {
    Pass(1);
    Photograph("clash-" + name);
  }
  // The cast drops fractions, so an end 3600.9 seconds away gives a skip of 3597 seconds. The end
  // has to be more than three seconds ahead; callers then cross it with a short Pass.
  void PassUntilBefore(const DateTime& end) { SkipTime(int((end - DateTime::Now()).TotalSeconds()) - 3); }
  // Both rows of tabs have the same names.
  template <class Panel>
  void ClickIn(const std::string& name) {
    // The click is limited to this panel's own object, which is what tells one "Tab2" from the
    // other. If the panel never appears, nothing is clicked.
    const Panel* panel = Await<Panel>();
    if (panel) Click(name, panel->gameObject);
  }

  // Members get no event when they are removed.
  void OpenAsFormerMember() {
    // The battle panel has to be open before the membership ends, so that the client goes on
    // showing what it loaded as a member. A second connection with the same account then leaves
    // the club behind its back.
    StartClient("Alex", "larkclub5");
    GoHome();
    Click("ButtonCountryClubs");
    Click("ButtonClose");
    Click("ButtonClose");
    Click("ButtonPlayClashEvent");
    Await<ClashEventHomePanel>();
    RawClient elsewhere(server);
    elsewhere.SignIn("Alex", "larkclub5");
    elsewhere.token = elsewhere.Store("/auth/token", "id=").body;
    // A failed ASSERT leaves only this helper, not the test that called it.
    ASSERT_EQ(elsewhere.Store("/countryclub/quit", "ignore=").status, 200);
  }
  void ExpectNoticeAndClubSearch() {
    AwaitText("no longer a member");
    Look("removed");
    // Closing the notice with the back key is what must lead on to the club search.
    PressBack();
    Await<CCAutoJoinHomeCommand>();
  }
};
}  // namespace

TEST_F(Clash, RoundsScorePointsForTheClub) {
  // The choice of holes is posted before the client signs in, so that it is in place when the
  // round is set up.
  server.Post(server.Http() + "/control/holes?mode=hole_1", "");
  Open("Alex", "larkclub5");
  Look("battle");
  for (const auto& [tab, name] : {std::pair("Tab2", "both"), std::pair("Tab3", "awards"), std::pair("Tab4", "ten")}) {
    ClickIn<ClashEventHomePanel>(tab);
    Look(name);
  }
  ClickIn<BattleNavbarPanel>("Tab2");
  const auto results = Await<ClashResultsPanel>();
  ASSERT_TRUE(results);
  Look("results");
  const auto battle = results->gameObject->FindInChildren<ClashResultsEntry>();
  ASSERT_TRUE(battle);
  Click(battle->button->gameObject->name);
  Await<ClashResultsDetailsPanel>();
  Look("details");
  PressBack();
  // Going back must close the details alone and leave the list of results open beneath them.
  EXPECT_TRUE(Find<ClashResultsPanel>() && !Find<ClashResultsDetailsPanel>());
  ClickIn<BattleNavbarPanel>("Tab3");
  Await<ClashRewardsPanel>();
  Look("rewards");
  ClickIn<BattleNavbarPanel>("Tab4");
  Await<ClashLeaderboardPanel>();
  Look("ranking");
  ClickIn<BattleNavbarPanel>("Tab5");
  Await<ClashEventHelpPanel>();
  Look("help");

  ClickIn<BattleNavbarPanel>("Tab1");
  ClickIn<ClashEventHomePanel>("VelMoraMode1_Button");
  Await<CC_UsePassPanel>();
  Look("pass");
  // The hole information would otherwise open between the pass and the first shot, and nothing
  // here closes it.
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  Click("ButtonUsePass");
  AwaitShotSetup();
  Look("tee");
  // The client stops before the first shot, so resuming has to lead back to the shot setup without
  // asking for another pass.
  KillClientAndStartAgain();
  Click("Button_Resume");
  AwaitShotSetup();
  // Restarting the round from the menu is a new start: it has to be confirmed and needs a pass
  // again, hence the last button.
  for (const char* step : {"ButtonMenu", "restartButton", "ButtonConfirm", "ButtonUsePass"}) Click(step);
  AwaitShotSetup();
  // The round must still count as a battle after being resumed and then restarted.
  EXPECT_TRUE(Game().isBattle);
  PlayShot("end=cup");
  EXPECT_EQ(GameLogic::ActiveSession().holeSessions[0].awardedScore, 110);
  // The new client has to load the battle again, so the player's name found below can't be left
  // over from the old screen.
  KillClientAndStartAgain();
  GoHome();
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<BattleDeepLink>());
  const auto home = Await<ClashEventHomePanel>();
  ASSERT_TRUE(home);
  Look("played");
  const auto labels = home->gameObject->FindAllInChildren<Label>();
  EXPECT_TRUE(std::ranges::any_of(labels, [](const Label* label) { return label->Text() == "Alex"; }));
}

TEST_F(Clash, ABattleThatEndsDuringARoundGivesThePassBack) {
  server.Post(server.Http() + "/control/holes?mode=front_9", "");
  Open("Alex", "larkclub5");
  // The count is compared twice: it must be one lower once the round has begun, and back at this
  // value at the end.
  const int passes = PlayerLogic::CurrentPlayer()->passCount;
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  ClickIn<ClashEventHomePanel>("VelMoraMode1_Button");
  Click("ButtonUsePass");
  AwaitShotSetup();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, passes - 1);
  // Five hours are 18,000 seconds, more than the 14,400 that this club's battle lasts. They pass
  // after the pass was used, so the battle ends inside the round.
  server.LetTimePass(5 * 3600);
  server.OrderShot("feet=300");
  Swing();
  AwaitText(StringTable::GetString("clash.EventClosedTitle"));
  Look("ended-in-round");
  KillClientAndStartAgain();  // The saved round can't be resumed, either.
  Click("Button_Resume");
  AwaitText(StringTable::GetString("clash.EventClosedTitle"));
  Look("ended-before-resuming");
  Click("ButtonCancel");
  GoHome();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, passes);
}

TEST_F(Clash, AnEndedBattleNeitherUsesNorSellsPasses) {
  constexpr int lengthOfBattle = 4 * 3600;
  Open("Alex", "larkclub5");
  // Asks for the player at each use instead of keeping a pointer, so the checks see whichever
  // object is current after replies and restarts of the flow.
  const auto player = [] { return PlayerLogic::CurrentPlayer(); };
  const int passes = player()->passCount;
  const auto credits = player()->credits;
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  const auto begin = [&] {
    ClickIn<ClashEventHomePanel>("VelMoraMode1_Button");
    // Returns as soon as the game session exists, early enough for the test to change the game
    // before a pass is chosen.
    RunUntil([] { return GameLogic::HasGameSession(); });
  };
  const auto readThatItIsOver = [&](const std::string& name) {
    AwaitText(StringTable::GetString("clash.EventClosedTitle"));
    Look(name);
    CloseDialog();
    GoHome();
    EXPECT_FALSE(Find<CC_UsePassPanel>());
  };
  const auto returnToBattle = [&] { Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<BattleDeepLink>()); };

  // The first case needs no clock: the server refuses the pass with an error code, which the
  // client must report as a closed event.
  server.Fault("operation=UsePass&kind=errorCode&value=3062");
  OptionsLogic::SetPassOption(OptionsLogic::AutoActivateOption::UseOnly);
  begin();
  GameLogic::Game().isSuperPassAvailable = false;  // or the player has to choose a pass
  readThatItIsOver("over-before-automatic-pass");
  // Without this, the next two cases would use a pass by themselves and never show the panel.
  OptionsLogic::SetPassOption(OptionsLogic::AutoActivateOption::None);

  returnToBattle();
  begin();
  RunUntil([&] {
    // Emptied at every poll, so that a reply arriving in between can't fill the count again before
    // the panel looks at it.
    player()->passCount = 0;
    return Find<CC_UsePassPanel>();
  });
  // The battle ends while the panel is open, between the offer and the purchase.
  world.Step(lengthOfBattle);
  Click("ButtonBuyPass");
  readThatItIsOver("over-before-purchase");
  EXPECT_EQ(player()->credits, credits);

  returnToBattle();
  begin();
  Await<CC_UsePassPanel>();
  EXPECT_FALSE(Seen("ToggleAutoUse")) << "a battle should not offer to use passes automatically";
  server.LetTimePass(lengthOfBattle);
  Click("ButtonUsePass");
  readThatItIsOver("over-before-pass");
  EXPECT_EQ(player()->passCount, passes);
}

TEST_F(Clash, FormerMemberWhoReturnsToTheTabSeesANoticeAndTheClubSearch) {
  OpenAsFormerMember();
  // The help tab is only a detour; coming back to the first tab is what brings up the notice.
  ClickIn<BattleNavbarPanel>("Tab5");
  ClickIn<BattleNavbarPanel>("Tab1");
  ExpectNoticeAndClubSearch();
}
TEST_F(Clash, PlaySaysThatTheBattleHasJustEnded) {
  Open("Fenna", "tulips6");
  Click("Button_Sign_Up");
  AwaitText("Looking for an opponent");
  server.LetTimePass(20);
  RunUntil([&] { return Seen("VelMoraMode1_Button"); });
  server.LetTimePass(24 * 3600);
  // Clicked at once, while the button of the finished battle is still on the screen.
  Click("VelMoraMode1_Button");
  AwaitText(StringTable::GetString("clash.EventClosedTitle"));
}
TEST_F(Clash, FormerMemberWhoPressesPlaySeesANoticeAndTheClubSearch) {
  OpenAsFormerMember();
  ClickIn<ClashEventHomePanel>("VelMoraMode1_Button");
  ExpectNoticeAndClubSearch();
}

// The club's next battle begins as soon as one is over.
TEST_F(Clash, GoesOnWithAnotherBattle) {
  Open("Alex", "larkclub5");
  const std::string opponent = TextOf("club2NameLabel");
  server.LetTimePass(14390);  // a few seconds before the end
  ClickIn<BattleNavbarPanel>("Tab2");
  Await<ClashResultsPanel>();
  ClickIn<BattleNavbarPanel>("Tab1");
  Await<ClashEventHomePanel>();
  Look("ending");
  // The label is looked for first, because it may be missing while the screen changes and its text
  // can be read only when it is there.
  RunUntil([&] { return Seen("club2NameLabel") && TextOf("club2NameLabel") != opponent; });
  Look("next");
}

TEST_F(Clash, VictoryIsAnnouncedAndUpdatesThePassCount) {
  StartClient("Alex", "larkclub5");
  GoHome();
  const auto won = std::make_shared<BattleClosedEvent>();
  won->code = int(EventCode::BattleClosed);
  // The event carries the new total of passes, not an increase, so the player must end up with
  // exactly seven.
  won->win = won->passWon = 1;
  won->passCount = 7;
  RavorerRequestHandler::Instance().DispatchEvents({{won}});
  AwaitText("Your club has won!");
  Look("won");
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 7);
}

// A player who watches the end sees the next clash, which lasts for seven days.
TEST_F(Clash, OpenScreenShowsTheNextClashAfterTheEnd) {
  Open("Alex", "larkclub5");
  int hours = 0, minutes = 0, seconds = 0;
  ASSERT_EQ(std::sscanf(TextOf("eventTimerLabel").c_str(), "%d:%d:%d", &hours, &minutes, &seconds), 3);
  // A label of "03:59:58" gives (3 * 60 + 59) * 60 + 58 = 14,398 seconds, of which all but the
  // last few are skipped.
  PassUntilBefore(DateTime::Now() + TimeSpan::FromSeconds((hours * 60 + minutes) * 60 + seconds));
  Pass(8);  // The server notices the end a little later.
  // Seven days are 168 hours, so a clash that began seconds ago shows 167 hours and some minutes.
  EXPECT_THAT(TextOf("eventTimerLabel"), testing::StartsWith("167:"));
  Look("next-clash");
}
TEST_F(Clash, HomeCardShowsTheNextClashAfterTheEnd) {
  StartClient("Alex", "larkclub5");
  GoHome();
  // The old card is held because its end date is read again after another card has taken its
  // place.
  const Ref<CountryClubClashBillboardCommand> card(Await<CountryClubClashBillboardCommand>());
  ASSERT_TRUE(card);
  PassUntilBefore(card->eventData.endDate);
  Pass(8);
  const auto* next = Find<CountryClubClashBillboardCommand>();
  ASSERT_TRUE(next);
  EXPECT_GT(next->eventData.endDate, card->eventData.endDate);
  Look("next-at-home");
}

TEST_F(Clash, BeginsWhenAnOpponentIsFound) {
  Open("Fenna", "tulips6");
  Look("none");
  Click("Button_Sign_Up");
  Look("searching");
  Click("ButtonBack");
  // The player must have left the battle screen, so that the notice is what tells them about the
  // opponent.
  RunUntil([&] { return !Find<ClashEventHomePanel>(); });
  server.LetTimePass(20);
  const auto notice = Await<ClashNotificationPanel>();
  ASSERT_TRUE(notice);
  Look("notice");
  EXPECT_FALSE(PlayerLogic::CurrentPlayer()->currentBattleId.empty());
  // Set only now, so that the refusal meets the game started from the notice.
  server.Fault("operation=GameSetup&kind=errorCode&value=1");
  Click("ButtonPlay");
  Look("refused");
  CloseDialog();
  // The notice has to go away by itself once the error is closed.
  RunUntil([&] { return !Find<ClashNotificationPanel>(); });
}

TEST_F(Clash, SignUpIsOfferedAgainWhenABattleEnds) {
  constexpr int secondsToFindOne = 20, lengthOfBattle = 24 * 3600;
  Open("Fenna", "tulips6");
  Click("Button_Sign_Up");
  AwaitText("Looking for an opponent");
  server.LetTimePass(secondsToFindOne);
  RunUntil([&] { return Seen("VelMoraMode1_Button"); });
  server.LetTimePass(lengthOfBattle);
  // Nothing is clicked here: the open screen has to change back on its own.
  RunUntil([&] { return Seen("Button_Sign_Up"); });
}

// The club keeps a finished clash until the next one begins.
TEST_F(Clash, CanBeOpenedWhenItIsOver) {
  StartClient("Alex", "larkclub5");
  GoHome();
  Click("ButtonCountryClubs");
  Click("ButtonClose");
  Click("ButtonClose");
  RunUntil([&] { return Seen("ButtonPlayClashEvent"); });
  // Init receives a pointer, so this event has to live until the last click.
  const CountryClubEvent over;
  Find<CCEventButtonClash>()->Init(&over);
  Look("over");
  Click("NoClashButton");
  Await<ClashEventHomePanel>();
}
