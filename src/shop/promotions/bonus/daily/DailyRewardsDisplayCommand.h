#pragma once
#include <map>

#include "core/commands/TypedBaseCommand.h"
#include "net/api/progression/GetPlayerLoginCalendarRequest.h"
#include "net/api/progression/RedeemLoginCalendarRewardsRequest.h"
#include "state/player/BalanceMark.h"

// Reveals the rewards of the days that were collected, one day after the other.
class DailyRewardsDisplayCommand final : public TypedBaseCommand<DailyRewardsDisplayCommand> {
 public:
  static Ref<DailyRewardsDisplayCommand> Create(BaseCommand* parent, const std::vector<LoginCalendarPeriod>& periods,
                                                GameObject* multipleRewardsEntry,
                                                const std::vector<PeriodRewards>& rewards, const BalanceMark& balance);

 private:
  Routine RunInternal() override;
  std::vector<std::string> RewardNamesOf(int day) const;

  std::vector<LoginCalendarPeriod> periods;
  Ref<GameObject> multipleRewardsEntry;
  std::multimap<int, std::vector<ItemInboxMessageAttachment>> rewardsByDay;
  BalanceMark balance;
  bool lastDayClaimable = false;  // true: there is no reward left for tomorrow
};
