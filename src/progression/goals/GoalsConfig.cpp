/*
 * Maps goals and milestones to their XML and answers which milestone is next, missed or ready to
 * redeem. The answers are worked out on each call from the stars, claims and week's end held in
 * the shared instance. A claim is stored as the star count of the highest milestone claimed, one
 * for each membership, so comparisons rely on milestones in ascending order.
 */
#include "progression/goals/GoalsConfig.h"

#include "engine/data/DateTime.h"
#include "engine/data/FindFirst.h"

void GoalsConfig::Goal::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", description);
  f.Attribute("points", stars);
}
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
  // The club's gems go into requiredStars, which lets StarsBefore work for both kinds of
  // milestone.
  f.Attribute("Gems", requiredStars);
  f.Element("Reward", reward);
}
void GoalsConfig::ClaimedClubMilestone::Fields(XmlFields& f) {
  // This Fields hides the base's, so without the call only the claim date would be mapped.
  ClubMilestone::Fields(f);
  f.Attribute("UtcClaimDate", utcClaimDate);
}

const GoalsConfig::Goal* GoalsConfig::GetGoal(std::string_view type) {
  return Defs().goalDefs ? FindFirst(*Defs().goalDefs, &Goal::id, type) : nullptr;
}
const GoalsConfig::Goal* GoalsConfig::GetCountryClubGoal(std::string_view type) {
  return Defs().countryClubGoalDefs ? FindFirst(*Defs().countryClubGoalDefs, &Goal::id, type) : nullptr;
}
bool GoalsConfig::HasWeekEnded() const {
  // First-time goals don't end with the week. Otherwise the initial week's end of 0 lies in the
  // past and counts as ended.
  return !isFte && DateTime::UtcNow() >= DateTime::FromUnixMilliseconds(utcWeekEnd);
}
bool GoalsConfig::AreMilestonesOutdated() const { return shouldUpdateMilestones || HasWeekEnded(); }
const GoalsConfig::Milestone* GoalsConfig::GetMilestone(int stars) const {
  return FindFirst(goalMilestones, &Milestone::requiredStars, stars);
}
const GoalsConfig::ClubMilestone* GoalsConfig::GetCCMilestone(int stars) const {
  return FindFirst(ccGoalMilestones, &ClubMilestone::requiredStars, stars);
}

// With milestones at 10, 20 and 30, a claim of 20 gives 30. A claim of 30 gives 30 again, which
// IsReadyToRedeem then turns down.
const GoalsConfig::Milestone* GoalsConfig::NextMilestone() const {
  for (const Milestone& milestone : goalMilestones) {
    if (milestone.requiredStars > claimedMilestone) return &milestone;
  }
  return goalMilestones.empty() ? nullptr : &goalMilestones.back();
}
const GoalsConfig::Milestone* GoalsConfig::CatchUpMilestone(JexMembershipStatus membership) const {
  // With a free claim of 20 and a Plus claim of 10, a Plus member gets milestone 20. A player
  // without a membership is compared with the same claim and gets null.
  return ClaimedMilestoneOf(membership) < claimedMilestone ? GetMilestone(claimedMilestone) : nullptr;
}
bool GoalsConfig::IsReadyToRedeem(const Milestone& milestone, int stars) const {
  return stars >= milestone.requiredStars && claimedMilestone < milestone.requiredStars;
}
int GoalsConfig::ClaimedMilestoneOf(JexMembershipStatus membership) const {
  if (membership == JexMembershipStatus::Premier) return claimedPremierMilestone;
  return membership == JexMembershipStatus::Plus ? claimedPlusMilestone : claimedMilestone;
}

template <class Kind>
static int StarsBefore(const std::vector<Kind>& milestones, const Kind& milestone) {
  // Looks for equal stars, so the argument may be a copy. Among 10, 20 and 30, the milestone 30
  // gives 20; the first one and unknown ones give 0.
  const Kind* found = FindFirst(milestones, &Kind::requiredStars, milestone.requiredStars);
  return found && found != milestones.data() ? std::prev(found)->requiredStars : 0;
}
int GoalsConfig::GetPreviousMilestoneStars(const Milestone& milestone) const {
  return StarsBefore(goalMilestones, milestone);
}
int GoalsConfig::GetPreviousCCMilestoneStars(const ClubMilestone& milestone) const {
  return StarsBefore(ccGoalMilestones, milestone);
}

float GoalsConfig::Progress(int stars, int from, int to) {
  // The two early returns also keep an empty range from dividing by zero. From 10 to 20, 15 stars
  // give 0.5.
  if (stars >= to) return 1;
  return stars <= from ? 0 : (float(stars) - float(from)) / (float(to) - float(from));
}
