/*
 * Switches between the rewards calendar and the XP tab by activating one and hiding the other.
 */
#pragma once
#include "shop/promotions/bonus/daily/DailyRewardsPanel.h"
#include "shop/promotions/bonus/daily/DailyXPBonusEntry.h"

class DailyRewardsPanel;

// The daily bonus view, which shows one of its two tabs.
class ViewDailyBonusPanel final : public TemplateParts {
 public:
  enum class Mode { None, DailyRewards, DailyXP };

  Part<DailyRewardsPanel> dailyRewardsPanel{this, "dailyRewardsPanel"};
  Part<DailyXPBonusEntry> dailyXPBonusEntry{this, "dailyXPBonusEntry"};
  Mode mode = Mode::None;

  void Init(Mode shown) {
    mode = shown;
    dailyRewardsPanel->gameObject->SetActive(mode == Mode::DailyRewards);
    dailyXPBonusEntry->gameObject->SetActive(mode == Mode::DailyXP);
    // Only hides the days left from before; DailyRewardsCommand draws them once its calendar
    // request has ended. The XP tab needs no such command and fills itself.
    if (mode == Mode::DailyRewards) return dailyRewardsPanel->ClearDays();
    dailyXPBonusEntry->Init();
  }
};
