#include "progression/goals/GoalsConfig.h"

void GoalsConfig::RewardLevel::Fields(XmlFields& f) {
  f.Attribute("Membership", membership);
  f.Element("Reward", reward);
}
void GoalsConfig::Milestone::Fields(XmlFields& f) {
  f.Attribute("Milestone", requiredStars);
  f.List("Memberships", "e", rewardLevels);
}
void GoalsConfig::ClubMilestone::Fields(XmlFields& f) {
  f.Attribute("CountryClubMilestoneId", id);
  f.Attribute("Gems", requiredStars);
  f.Element("Reward", reward);
}
void GoalsConfig::ClaimedClubMilestone::Fields(XmlFields& f) {
  ClubMilestone::Fields(f);
  f.Attribute("UtcClaimDate", utcClaimDate);
}
