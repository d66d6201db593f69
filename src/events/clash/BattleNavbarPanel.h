#pragma once
#include "engine/ui/controls/Toggle.h"
#include "events/clash/BattleCommand.h"
#include "ui/BasePanel.h"

// The tabs of the contest, below the bar of the club.
class BattleNavbarPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const;
  std::optional<BattleCommand::Tabs> FindTab(const GameObject* clicked) const;
  void ShowTab(BattleCommand::Tabs tab);

 private:
  PartList<Toggle> tabs{this, "tabs"};  // in the order of `Tabs`
};
Ref<BattleNavbarPanel> CreateBattleNavbarPanel();
