#pragma once
#include "net/records/Reward.h"
#include "shop/gear/packs/PackAward.h"
#include "shop/gear/packs/PackOpeningCommand.h"

struct ItemInboxShootoutPrize;

// Shows all that one award has brought in a single reveal. Fill it, then run it. Balances are the caller's business.
class MultiPackOpeningCommand final : public PackOpeningCommand {
 public:
  static Ref<MultiPackOpeningCommand> Create(BaseCommand* parent);

  void AddSponsorPacks(const std::vector<SponsorPackData>& more);
  void AddEquipment(const std::string& itemId, std::int32_t count) { award.AddEquipment(itemId, count); }
  void AddCoinAward(std::int64_t coins) { award.coinAward += coins; }
  void AddCreditAward(std::int64_t credits) { award.creditAward += credits; }
  void AddReward(const Reward& reward);  // items, gear and packs; coins and credits come through the two above
  void AddShowdownPrizes(const ItemInboxShootoutPrize& prize);

  bool hasShownAnything = false;  // Some awards have no card: experience, or days of a membership.

 private:
  Routine RunInternal() override;
  std::string GetTitle() const;

  PackAward award;
};
