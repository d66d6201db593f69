#pragma once
#include "engine/ui/controls/Button.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/EarnedRewardsEntry.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct GetCCLeaderboardResultsResponse;

// News about the club's goals, with the prizes won and a button to the goals.
class ClubNoticePanel : public BasePanel {
 public:
  Part<Button> viewGoalsButton{this, "viewGoalsButton"};

  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, viewGoalsButton); }

 protected:
  void AddPrize(const ItemInboxAttachment& reward);

 private:
  Part<Button> closeButton{this, "closeButton"};
  Part<GameObject> prizeGrid{this, "prizeGrid"};
  Part<EarnedRewardsEntry> prizeEntry{this, "prizeEntry"};
};

// The player's stars have reached the next reward of the week.
class CCHomeGoalsMilestoneAchievedPanel final : public ClubNoticePanel {
 public:
  void Init(const GoalsConfig::ClaimedClubMilestone& milestone);

 private:
  Part<Label> gemCountLabel{this, "gemCountLabel"};
};

// The player's ranks among the club's members last week, and the prizes for them.
class CCHomeGoalsWeeklyRankingsPanel final : public ClubNoticePanel {
 public:
  void Init(const GetCCLeaderboardResultsResponse& week);

 private:
  Part<GameObject> goalRankParent{this, "goalRankParent"}, xpRankParent{this, "xpRankParent"};
  Part<Label> goalRankLabel{this, "goalRankLabel"}, xpRankLabel{this, "xpRankLabel"};
  Part<GameObject> noPrizeParent{this, "noPrizeParent"};
};

Ref<CCHomeGoalsMilestoneAchievedPanel> CreateCCHomeGoalsMilestoneAchievedPanel();
Ref<CCHomeGoalsWeeklyRankingsPanel> CreateCCHomeGoalsWeeklyRankingsPanel();
