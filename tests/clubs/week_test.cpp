// A member's week in a club: goals, boards, passes.
#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "clubs/goals/CCHomeGoalsPanel.h"
#include "clubs/goals/ClubNoticePanels.h"
#include "clubs/passes/CC_UsePassActivationPanel.h"
#include "clubs/passes/CC_UsePassPanel.h"
#include "core/settings/PlayerPrefsKey.h"
#include "play/RoundTest.h"
#include "progression/goals/AllRewardsPanel.h"
#include "state/player/PlayerLogic.h"

namespace {
struct ClubWeek : RoundTest {
  void OpenClub() {
    StartClient("Alex", "larkclub5");
    GoHome();
    Click("ButtonCountryClubs");
  }
  void Look(const std::string& picture) {
    Pass(0.6);
    Photograph(picture);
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
  Click("ButtonClose");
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
}  // namespace
