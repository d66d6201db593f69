#pragma once
#include "net/records/Reward.h"
#include "shop/gear/packs/PackAward.h"
#include "shop/gear/packs/PackOpeningCommand.h"

struct ItemInboxShootoutPrize;

// Shows all rewards that were added in a single reveal. The caller updates the balances.
class MultiPackOpeningCommand final : public PackOpeningCommand {
 public:
  static Ref<MultiPackOpeningCommand> Create(BaseCommand* parent);

  void AddSponsorPacks(const std::vector<SponsorPackData>& more);
  void AddEquipment(const std::string& itemId, std::int32_t count) { award.AddEquipment(itemId, count); }
  void AddCoinAward(std::int64_t coins) { award.coinAward += coins; }
  void AddCreditAward(std::int64_t credits) { award.creditAward += credits; }
  void AddReward(const Reward& reward);  // items, gear and packs; for coins and credits use the functions above
  void AddShowdownPrizes(const ItemInboxShootoutPrize& prize);

  bool hasShownAnything = false;  // false if no reward has a card, as with XP or membership days

 private:
  Routine RunInternal() override;
  std::string GetTitle() const;

  PackAward award;
};
