/*
 * Fills one milestone's row, for a player or a club, by passing the rewards to imagesEntry and the
 * stars to a label and a bar.
 */
#include "progression/goals/RewardsGroupEntry.h"

void RewardsGroupEntry::Init(const GoalsConfig::Milestone& milestone, int currentStars) {
  imagesEntry->Init(milestone, currentStars);
  ShowStars(currentStars, GoalsConfig::Instance().GetPreviousMilestoneStars(milestone), milestone.requiredStars);
}

void RewardsGroupEntry::Init(const GoalsConfig::ClubMilestone& milestone, int currentStars) {
  imagesEntry->Init(milestone, currentStars);
  // Club milestones have their own lookup for the predecessor, so the bar starts from the previous
  // club milestone.
  ShowStars(currentStars, GoalsConfig::Instance().GetPreviousCCMilestoneStars(milestone), milestone.requiredStars);
}

void RewardsGroupEntry::ShowStars(int current, int previous, int required) {
  starsLabel->SetText(ToText(required));
  starsSlider->SetValue(GoalsConfig::Progress(current, previous, required));
}
