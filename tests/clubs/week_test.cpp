// A member's week in a club: goals, boards, passes.
#include "clubs/boards/CCHomeLeaderboardsPanel.h"
#include "clubs/goals/CCGoalsNotificationPanel.h"
#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "clubs/goals/CCHomeGoalsPanel.h"
#include "clubs/goals/ClubNoticePanels.h"
#include "clubs/passes/CC_UsePassActivationPanel.h"
#include "clubs/passes/CC_UsePassPanel.h"
#include "core/settings/PlayerPrefsKey.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "options/ServerOptions.h"
#include "player/profile/ShowProfileCommand.h"
#include "progression/goals/AllRewardsPanel.h"
#include "shop/catalogue/ShoppingTest.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
struct ClubWeek : ShoppingTest {
  void OpenClub() {
    StartClient("Alex", "larkclub5");
    GoHome();
    Click("ButtonCountryClubs");
  }
  bool Reads(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(),
                               [&](const Label* label) { return label->Text() == text && label->AlphaOnScreen() > 0; });
  }
};

TEST_F(ClubWeek, BeginsWithNewsAndGoals) {
  OpenClub();
  Await<CCHomeGoalsMilestoneAchievedPanel>();
  Look("club-milestone");
  Click("ButtonClose");
  Await<CCHomeGoalsWeeklyRankingsPanel>();
  Look("club-ranking");
  Click("ButtonViewGoals");
  Await<CCHomeGoalsInfoPanel>();
  Look("club-goals-info");
  Click("ButtonClose");
  EXPECT_TRUE(Settings::Has(PlayerPrefsKey::DontShowCCGoalsInfo));
  Look("club-goals");
  Photograph("club-goals-tall", 1024, 768);
  Photograph("club-goals-wide", 1600, 720);
  Photograph("club-goals", 1334, 750);
  Click("ButtonAllRewards");
  Await<AllRewardsPanel>();
  Look("club-rewards");
  PressBack();
  EXPECT_TRUE(Find<AllRewardsPanel>()) << "the back key should not close the rewards";
  Click("ButtonClose");

  Click("MembersButton");
  RunUntil([&] { return !Find<CCHomeGoalsPanel>(); });
  server.Fault("operation=GetCCGoals&kind=errorCode&value=1");
  Click("GoalsButton");
  Look("club-goals-failure");
  CloseDialog();
  RunUntil([&] { return Seen("LevelButton"); });  // the club's information opens instead
}

TEST_F(ClubWeek, APassIsUsedAtTheTee) {
  StartClient("Alex", "larkclub5");
  const Round ranked{.holes = "hole_1", .gameMode = GameMode::Ranked};
  BeginRound(ranked);
  Await<CC_UsePassPanel>();
  ASSERT_FALSE(HasFailure());
  Pass(1);
  Look("pass");
  Click("ToggleAutoBuy");
  EXPECT_EQ(OptionsLogic::PassOption(), OptionsLogic::AutoActivateOption::PurchaseUse);
  Click("ToggleAutoBuy");
  EXPECT_EQ(OptionsLogic::PassOption(), OptionsLogic::AutoActivateOption::UseOnly);
  server.Fault("operation=UsePass&kind=errorCode&value=1");
  Click("ButtonUsePass");
  Look("pass-failed");
  CloseDialog();
  AwaitShotSetup();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 3);
  EXPECT_FALSE(GameLogic::LocalMultiplayerSession()->usedCountryClubPass);
  Look("pass-without");
  PlayShot("end=cup");

  KillClientAndStartAgain();
  BeginRound(ranked);
  Await<CC_UsePassActivationPanel>();
  Look("pass-notice");
  AwaitShotSetup();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 2);
  EXPECT_TRUE(GameLogic::LocalMultiplayerSession()->usedCountryClubPass);
}

TEST_F(ClubWeek, TheBoardsRankClubsAndMembers) {
  OpenClub();
  for (int notices = 0; notices < 2; ++notices) Click("ButtonClose");
  Click("LeaderboardsButton");
  Await<CCHomeLeaderboardsPanel>();
  Pass(1);
  Photograph("boards-tall", 1024, 768);
  Photograph("boards-wide", 1600, 720);
  Photograph("boards", 1334, 750);
  Click("GoalTab");
  Look("boards-locked");
  EXPECT_EQ(CallsOf("GetCCGoalLeaderboard"), 0) << "the clubs' ranking should stay locked until the goal is reached";

  // A prize for the leader
  Click("MyClubGoalTab");
  RunUntil([&] { return Reads("Fergus"); });
  const auto credits = PlayerLogic::CurrentPlayer()->credits;
  Click("ButtonAddPrizes");
  Pass(1);
  Look("boards-prize");
  Click("ButtonPurchase");
  RunUntil([&] { return Reads("530"); });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits - 500);
  Look("boards-members");
  Click("BoardRow");
  Await<ShowProfileCommand>();
  Look("boards-profile");
  PressBack();
  Click("ButtonGiftPasses");
  Click("Passes5");
  Look("boards-passes");
  const auto price = std::stoi(Seen("totalCostLabel")->Find<Label>()->Text());
  Click("ButtonPurchase");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("boards-passes-given");
  Click("ButtonConfirm");
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits - 500 - price);
  Pass(20);
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, credits - 500 - price) << "the server should charge the shown price";
  EXPECT_EQ(Sent("gift/countryclub"), 1);
  Click("ButtonLastWeek");
  RunUntil([&] { return Reads("This week"); });
  Look("boards-last-week");

  // Two hundred clubs
  Click("XPTab");
  RunUntil([&] { return Reads("The week’s experience"); });
  Look("boards-xp");
  Photograph("boards-xp-wide", 1600, 720);
  Photograph("boards-xp", 1334, 750);
  EXPECT_EQ(CallsOf("GetCCXPLeaderboard"), 1);
  Click("BoardRow");  // another club: without goals, boards, chat and tools
  RunUntil([&] { return Seen("LevelButton"); });
  Look("boards-other-club");
  EXPECT_FALSE(Seen("GoalsButton"));
  PressBack();
  RunUntil([&] { return Reads("The week’s experience"); });
  Click("ButtonMyRank");
  RunUntil([&] { return Reads("107") && Reads("109"); });
  Look("boards-my-place");
  server.Fault("operation=GetCCXPLeaderboard&kind=errorCode&value=1");
  Click("MyClubXPTab");
  Look("boards-failure");
  CloseDialog();
  Pass(1);
  EXPECT_TRUE(Reads("109")) << "the last ranking should stay when the next one fails to load";
  Click("EventsButton");
  RunUntil([&] { return Reads("4/3") || Reads("11/8"); });
  Look("contests");

  Click("LeaderboardsButton");
  Click("GoalCard");
  Click("ButtonGo");  // reaching the goal unlocks the clubs' ranking
  Await<CC_UsePassPanel>();
  Click("ButtonNoThanks");
  RunUntil([&] { return IsMeterReady() || Seen("Button_Continue"); });
  EXPECT_EQ(GameLogic::Game().courseId, "LARK");
}

TEST_F(ClubWeek, RoundCountsForGoalsRewardsAndRankings) {
  OpenClub();
  Click("ButtonClose");
  Click("ButtonViewGoals");
  Click("ButtonClose");  // the explanation
  Await<CCHomeGoalsPanel>();
  OptionsLogic::Options().holeInfoEnabled.Set(false);
  Click("ButtonGo");  // a round on Larkwater
  Click("ButtonUsePass");
  for (int hole = 1; hole <= 9 && !HasFailure(); ++hole) {
    PlayShot("feet=2");  // An ace on each would bring several levels.
    server.OrderShot("end=cup");
    Swing(0.2F);
    if (hole < 9) CloseCard();
  }
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 2);
  Await<CCGoalsNotificationPanel>();
  Pass(0.5);
  Photograph("week-banner");

  KillClientAndStartAgain();
  GoHome();
  Click("ButtonContinue2");  // The round has brought a new level, too.
  Click("ButtonCountryClubs");
  RunUntil([&] { return Reads("Well played for the club!") && Reads("50"); });
  Look("week-milestone");
  Click("ButtonViewGoals");
  Look("week-goals");
  RunUntil([&] { return Seen("ButtonLeaderboard"); });
  Click("ButtonLeaderboard");
  RunUntil([&] { return Reads("Dunmarrow Nine") || Reads("Birdies on Larkwater"); });
  Look("week-board");

  server.LetTimePass(432000);
  KillClientAndStartAgain();
  GoHome();
  Click("ButtonCountryClubs");
  RunUntil([&] { return Reads("Last week in your club"); });
  Look("week-result");
  Click("ButtonViewGoals");
  RunUntil([&] { return Reads("0/20"); });
  Look("week-new-goals");
}
}  // namespace

struct ClubMatch : LiveMatchTest {};

// The offer has a time limit, since the other player waits for the first stroke.
TEST_F(ClubMatch, OffersAPassForAWhile) {
  StartClient("Alex", "larkclub5");
  GoHome();
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow"}, setup);
  const Ref<CC_UsePassPanel> offer(Await<CC_UsePassPanel>());
  Pass(1);
  Photograph("pass-match");
  EXPECT_TRUE(Seen("timerLabel"));
  Click("ToggleAutoUse");
  server.Fault("operation=UsePass&kind=errorCode&value=1");
  Click("ButtonUsePass");
  Await<ErrorDialogPanel>();  // stays open until the time is up
  RunUntil([&] { return !offer && !Find<ErrorDialogPanel>(); });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 3);
  EXPECT_TRUE(ServerOptions::IsUnsent(ServerOptions::Passes)) << "the chosen option should be kept and sent later";
  AwaitShotSetup();
}

// The officers' permissions come from another server, which may be slow.
TEST_F(ClubMatch, PassDoesNotWaitForTheClubPermissions) {
  StartClient("Alex", "larkclub5");
  GoHome();
  server.Fault("operation=/countryclub/permissions/check&kind=hold&times=0");
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->gameType = GameType::StrokePlay;
  StartAgainst({"Marlow"}, setup);
  OptionsLogic::SetPassOption(OptionsLogic::AutoActivateOption::UseOnly);
  Await<CC_UsePassActivationPanel>();
  AwaitShotSetup();
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 2);
}

TEST_F(ClubWeek, PassIsBoughtAutomaticallyIfThePlayerChoseThat) {
  StartClient("Alex", "larkclub5");
  GoHome();
  BeginRound({.holes = "hole_1", .gameMode = GameMode::Ranked});
  PlayerLogic::CurrentPlayer()->passCount = 0;
  PlayerLogic::CurrentPlayer()->newPassTime = DateTime::UtcNow() + TimeSpan::FromHours(24);
  OptionsLogic::SetPassOption(OptionsLogic::AutoActivateOption::PurchaseUse);
  Await<CC_UsePassActivationPanel>();
  AwaitShotSetup();
  RunUntil([&] { return PlayerLogic::CurrentPlayer()->credits == 4200 - 37; });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->credits, 4200 - 37);
  EXPECT_TRUE(GameLogic::LocalMultiplayerSession()->usedCountryClubPass);
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->passCount, 0);
}
