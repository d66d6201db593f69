#pragma once
#include "shop/promotions/bonus/daily/DailyXPBonusDayEntry.h"

// The tab that shows the days around today in the player's streak, and what the next round brings.
class DailyXPBonusEntry final : public TemplateParts {
 public:
  void Init();
  void ToggleHelpWindow() { helpParent->SetActive(!helpParent->IsActive()); }

 private:
  Routine BeginDay();  // refreshes the tab when the server's date changes

  PartList<DailyXPBonusDayEntry> dayEntries{this, "dayEntries"};
  Part<GameObject> helpParent{this, "helpParent"};
  Part<GameObject> firstDayMessageParent{this, "firstDayMessageParent"};
  Part<GameObject> todayParent{this, "todayParent"}, tomorrowParent{this, "tomorrowParent"};
  Part<Label> todayEarnLabel{this, "todayEarnLabel"}, tomorrowEarnLabel{this, "tomorrowEarnLabel"};
  Value<float> animationSpeed{this, "animationSpeed", 0.8f};  // bar growth per second
};
