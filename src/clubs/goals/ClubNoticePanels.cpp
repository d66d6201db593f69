/*
 * Fills two notices about club goals from data that the caller already holds: a reached milestone,
 * and a past week's ranks. Both pass their rewards to the base class, which puts one copy of the
 * prize entry in the grid for each.
 */
#include "clubs/goals/ClubNoticePanels.h"

#include "engine/ui/templates/Template.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"

PANEL(CreateCCHomeGoalsMilestoneAchievedPanel, CCHomeGoalsMilestoneAchievedPanel,
      "CountryClubs/CCHomeGoalsMilestoneAchievedPanel", FixedSize)
PANEL(CreateCCHomeGoalsWeeklyRankingsPanel, CCHomeGoalsWeeklyRankingsPanel,
      "CountryClubs/CCHomeGoalsWeeklyRankingsPanel", FixedSize)

void ClubNoticePanel::AddPrize(const ItemInboxAttachment& reward) { Instantiate(prizeEntry, prizeGrid)->Init(reward); }

void CCHomeGoalsMilestoneAchievedPanel::Init(const GoalsConfig::ClaimedClubMilestone& milestone) {
  gemCountLabel->SetText(ToText(milestone.requiredStars));
  AddPrize(milestone.reward);
}

void CCHomeGoalsWeeklyRankingsPanel::Init(const GetCCLeaderboardResultsResponse& week) {
  // A rank of 0 or below counts as no rank and hides its whole block, so the text set on the label
  // isn't seen.
  goalRankParent->SetActive(week.goalLeaderboardRank > 0);
  goalRankLabel->SetText(ToText(week.goalLeaderboardRank));
  xpRankParent->SetActive(week.xpLeaderboardRank > 0);
  xpRankLabel->SetText(ToText(week.xpLeaderboardRank));
  noPrizeParent->SetActive(week.goalLeaderboardRewards.empty());
  for (const auto& reward : week.goalLeaderboardRewards) AddPrize(reward);
}
