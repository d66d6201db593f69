// A member's week in a club: goals, boards, passes.
#include "clubs/goals/CCHomeGoalsInfoPanel.h"
#include "clubs/goals/CCHomeGoalsPanel.h"
#include "clubs/goals/ClubNoticePanels.h"
#include "core/settings/PlayerPrefsKey.h"
#include "play/RoundTest.h"
#include "progression/goals/AllRewardsPanel.h"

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
}  // namespace
