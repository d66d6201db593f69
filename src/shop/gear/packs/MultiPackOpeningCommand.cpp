/*
 * Collects rewards of different kinds into one award and reveals them together. Rewards have to be
 * added before the command runs, because RunInternal turns the award into cards at its start.
 * Packs are recorded twice: merged in `award` for the display, and singly in `packs` for the gear
 * progress.
 */
#include "shop/gear/packs/MultiPackOpeningCommand.h"

#include "core/strings/StringTable.h"
#include "shop/gear/packs/MultiPackOpeningPanel.h"
#include "social/inbox/ItemInboxRecords.h"
#include "tutorial/state/FteEventLogic.h"

Ref<MultiPackOpeningCommand> MultiPackOpeningCommand::Create(BaseCommand* parent) {
  return CreateAs<MultiPackOpeningCommand>(parent);
}

void MultiPackOpeningCommand::AddSponsorPacks(const std::vector<SponsorPackData>& more) {
  for (const SponsorPackData& pack : more) {
    award.AddPack(pack);
    packs.push_back(pack);
  }
}

void MultiPackOpeningCommand::AddReward(const Reward& reward) {
  if (reward.type == Reward::Type::AddItem || reward.type == Reward::Type::AddGear) {
    AddEquipment(reward.code, reward.quantity);
  } else if (reward.type == Reward::Type::AddApparelPack) {
    // Works on a copy, because the reward is const and its packs have to be marked before they are
    // added.
    std::vector<SponsorPackData> awarded = reward.gearPacks;
    for (SponsorPackData& pack : awarded) pack.isShootoutAward = true;
    AddSponsorPacks(awarded);
  }
}

void MultiPackOpeningCommand::AddShowdownPrizes(const ItemInboxShootoutPrize& prize) {
  if (!prize.ball.code.empty()) AddEquipment(prize.ball.code, prize.ball.quantity);
  AddCoinAward(prize.coins);
  AddCreditAward(prize.credits);
  for (const Reward& reward : prize.prizes) AddReward(reward);
}

Routine MultiPackOpeningCommand::RunInternal() {
  const std::vector<RewardItem> rewardItems = award.ProcessRewardList();
  // An award without cards ends here without a panel, and hasShownAnything stays false for the
  // caller to check.
  if (rewardItems.empty()) co_return;
  hasShownAnything = true;
  const auto panel = Own(CreateMultiPackOpeningPanel());
  packOpeningPanel = panel;
  panel->Init(GetTitle(), award.Boxes());
  co_await OpenAndReveal(panel->RevealItems(rewardItems, award.reputation, award.maxTier));
  FteEventLogic::LogApparelBox();
  co_await CloseBox();
  // Empties `packs`, so that Destroyed finds nothing left to add.
  HandOver(packs.size());
}

std::string MultiPackOpeningCommand::GetTitle() const {
  // Counts packs and not boxes: two packs of one tier share a box but still get the multi title.
  return StringTable::GetExpandedString(packs.size() == 1 ? "sponsor.singleTitle" : "sponsor.multiTitle");
}
