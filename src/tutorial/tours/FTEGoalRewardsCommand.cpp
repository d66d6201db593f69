/*
 * Reveals one reward of the first milestone in a modal panel and ends after the player's click.
 * Create only stores the arguments; RunInternal checks them, sets up the panel, and waits first
 * for the reveal and then for the press.
 */
#include "tutorial/tours/FTEGoalRewardsCommand.h"

#include "core/strings/StringTable.h"
#include "progression/rewards/GenericBadgedModalPanel.h"
#include "ui/NoClickPanel.h"
#include "ui/OwnPanel.h"

Ref<FTEGoalRewardsCommand> FTEGoalRewardsCommand::Create(BaseCommand* parent, GameObject* multipleRewardsEntry,
                                                         std::vector<GoalsConfig::Milestone> milestones,
                                                         const BalanceMark& balance) {
  const auto command = TypedBaseCommand::Create(parent);
  command->multipleRewardsEntry = multipleRewardsEntry;
  command->milestones = std::move(milestones);
  command->balance = balance;
  return command;
}

Routine FTEGoalRewardsCommand::RunInternal() {
  // Calling front() on an empty vector is undefined, so both levels are checked before use. The
  // entry is held weakly and may have gone.
  if (milestones.empty() || milestones.front().rewardLevels.empty() || !multipleRewardsEntry) co_return;
  const auto blocker = OwnPanel(this, CreateNoClickPanel());
  const auto rewardsPanel = OwnPanel(this, CreateGenericBadgedModalPanel());
  rewardsPanel->Init(StringTable::GetExpandedString("Goals.ModelHeader.YouEarnedRewards"), "", rewardsPanel->starBadge);
  // A new player has no membership, so the first reward is theirs.
  std::vector rewards{milestones.front().rewardLevels.front().reward};
  // Of three milestones with two reward levels each, this reveals a single reward, not six.
  co_await rewardsPanel->RevealPrizes(Ref<GameObject>(multipleRewardsEntry), std::move(rewards), {}, false, balance);
  co_await rewardsPanel->CreateClickListener();
}
