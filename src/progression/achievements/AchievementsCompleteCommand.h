#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/inbox/ItemInboxRecords.h"
#include "state/player/BalanceMark.h"

class AchievementsCompleteModalPanel;

// Reveals the rewards of achievements that were just redeemed, one after the other.
class AchievementsCompleteCommand final : public TypedBaseCommand<AchievementsCompleteCommand> {
 public:
  struct AchievementPrizeData {
    std::string id;
    std::int32_t level = 0;
    ItemInboxMessageAttachment reward;
  };

  // `balance` must be taken before the achievements are redeemed.
  static Ref<AchievementsCompleteCommand> Create(BaseCommand* parent, std::vector<AchievementPrizeData> achievements,
                                                 const BalanceMark& balance);

 private:
  Routine RunInternal() override;
  Routine WatchForSkip();

  std::vector<AchievementPrizeData> achievements;
  BalanceMark balance;
  Ref<AchievementsCompleteModalPanel> prizePanel;
};
