#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"
#include "progression/XpConfig.h"

// A day of a streak, with the XP for a round on that day.
class DailyXPBonusDayEntry final : public TemplateParts {
 public:
  enum class State { Complete, InProgress, Inactive };

  static std::string EarnText(int xp);
  static std::vector<XpConfig::Day> DaysAround(int dayNr, int count);  // starts at day 1 or later

  void Show(const XpConfig::Day& day, State state);
  void SetState(State state);
  Routine GrowBar(double perSecond);  // from empty to full

 private:
  Part<Label> dayNumberLabel{this, "dayNumberLabel"};
  Part<Label> xpLabel{this, "xpLabel"};
  Part<GameObject> mileStone{this, "mileStone"};
  Part<ProgressBar> xpProgressBar{this, "xpProgressBar"};
  PartList<GameObject> whenComplete{this, "whenComplete"}, whenInProgress{this, "whenInProgress"};
  PartList<GameObject> whenInactive{this, "whenInactive"};
};
