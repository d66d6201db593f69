/*
 * Fills the panel with the number of days between refreshes, and with one line per milestone: the
 * stars it needs and the rewards it brings at the player's membership level.
 */
#include "events/coins/WeeklyRewardsDialogPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/RewardLook.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateWeeklyRewardsDialogPanel, WeeklyRewardsDialogPanel, "WeeklyRewardsDialogPanel", FixedSize)

// Members get the rewards of all levels up to their own.
static std::string RewardsOf(const GoalsConfig::Milestone& milestone) {
  std::string rewards;
  for (std::size_t i = 0; i < milestone.rewardLevels.size(); ++i) {
    // The index is taken as a membership level, so the rewards must be in the order of that enum.
    // A player at level 1 gets entries 0 and 1.
    if (PlayerLogic::CurrentMembershipStatus() < JexMembershipStatus(i)) break;
    const auto look = RewardLook::Of(milestone.rewardLevels[i].reward, RewardLook::Style::Earned);
    rewards += (rewards.empty() ? "" : " + ") + look.description;
  }
  return rewards;
}

// Lines are added without removing earlier ones, so call this once per panel.
void WeeklyRewardsDialogPanel::Init() {
  const int days = MobileConfigRepository::Vars().weeklyBonusSponsor.refreshesEvery;
  refreshLabel->SetText(StringTable::GetFormattedString("weeklyBonus.refresh", ToText(days)));
  for (const GoalsConfig::Milestone& milestone : GoalsConfig::Instance().goalMilestones) {
    const std::string stars = ToText(milestone.requiredStars);
    Instantiate(winPrefab, wins)
        ->SetText(StringTable::GetFormattedString("weeklyBonus.winLine", stars, RewardsOf(milestone)));
  }
}
