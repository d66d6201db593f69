/*
 * Lists the weekly rewards; the owner calls `Init`, then listens to the public close button.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class WeeklyRewardsDialogPanel final : public BasePanel {
 public:
  void Init();

  Part<Button> closeButton{this, "closeButton"};

 private:
  Part<Label> refreshLabel{this, "refreshLabel"};
  Part<GameObject> wins{this, "wins"};
  /* Copied into `wins` for each milestone. */
  Part<Label> winPrefab{this, "winPrefab"};
};

Ref<WeeklyRewardsDialogPanel> CreateWeeklyRewardsDialogPanel();
