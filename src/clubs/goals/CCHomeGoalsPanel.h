#pragma once
#include "clubs/goals/CCWeeklyRewardsHeaderEntry.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "progression/goals/GoalsProgressEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// One goal of a club. The week's goal has a leaderboard, which opens to players who have reached it.
class CCGoalsProgressEntry final : public GoalsProgressEntry {
 public:
  Part<Button> leaderboardButton{this, "leaderboardButton"};

  void Init(const PlayerGoal& shown, const GoalsConfig::Goal& definition, int rank);

 private:
  Part<GameObject> checkParent{this, "completedState"};
  Part<GameObject> rankParent{this, "rankParent"};
  Part<Label> rankLabel{this, "rankLabel"};
};

// The player's stars towards the week's rewards, and the list of goals that earn them.
class CCHomeGoalsPanel final : public BasePanel {
 public:
  Part<Button> seeAllRewardsButton{this, "seeAllRewardsButton"};
  Part<Button> goalsInfoButton{this, "goalsInfoButton"};

  void Init(const std::vector<PlayerGoal>& shownGoals, int weeklyGoalRank);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Label> timerEndingLabel{this, "timerEndingLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<CCWeeklyRewardsHeaderEntry> rewardsHeaderEntry{this, "rewardsHeaderEntry"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> goalsGrid{this, "goalsGrid"};
  Part<CCGoalsProgressEntry> goalEntry{this, "goalEntry"};
  std::vector<Ref<CCGoalsProgressEntry>> goals;
};

Ref<CCHomeGoalsPanel> CreateCCHomeGoalsPanel();
