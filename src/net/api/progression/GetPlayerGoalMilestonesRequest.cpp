#include "net/api/progression/GetPlayerGoalMilestonesRequest.h"

#include "net/transport/game/RequestParameters.h"
#include "shop/promotions/bonus/BonusLogic.h"

void GetPlayerGoalMilestonesRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("IncludeFte", true);
}

void ClaimedMilestones::Fields(XmlFields& f) {
  f.Attribute("NONE", claimedMilestone);
  f.Attribute("JEX_PLUS_MEMBER", claimedPlusMilestone);
  f.Attribute("JEX_PREMIER_MEMBER", claimedPremierMilestone);
}

void GetPlayerGoalMilestonesResponse::Fields(XmlFields& f) {
  RewardsStatusResponse::Fields(f);
  f.Attribute("CurrentProgress", currentStars);
  f.Attribute("IsFte", isFte);
  f.Element("ClaimedMilestone", milestoneData);
  f.Attribute("HasPremierMembership", membership);
  f.Attribute("UtcEndTime", utcWeekEnd);
  f.List("Milestones", "e", milestones);
}

void GetPlayerGoalMilestonesRequest::OnResponse(const WWWWrapper&) {
  GoalsConfig& goals = GoalsConfig::Instance();
  goals.goalMilestones = response->milestones;
  goals.isFte = response->isFte;
  goals.currentStars = response->currentStars;
  goals.claimedMilestone = response->milestoneData.claimedMilestone;
  goals.claimedPlusMilestone = response->milestoneData.claimedPlusMilestone;
  goals.claimedPremierMilestone = response->milestoneData.claimedPremierMilestone;
  goals.utcWeekEnd = response->utcWeekEnd;
  goals.shouldUpdateMilestones = false;
  BonusLogic::UpdateGoalsStatus(response->isGoalsReadyToClaim, response->isAllMilestoneGoalsComplete);
}
