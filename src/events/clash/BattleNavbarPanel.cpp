/*
 * Translates between the toggles of the tab bar and BattleCommand::Tabs purely by position.
 */
#include "events/clash/BattleNavbarPanel.h"

#include "ui/ClickListener.h"

PANEL(CreateBattleNavbarPanel, BattleNavbarPanel, "Clash/ClashNavBarPanel", BaseWidth)

Ref<ClickListener> BattleNavbarPanel::CreateClickListener() const {
  auto clicks = New<ClickListener>();
  for (const auto& tab : tabs) clicks->Attach(tab->gameObject);
  return clicks;
}
std::optional<BattleCommand::Tabs> BattleNavbarPanel::FindTab(const GameObject* clicked) const {
  for (std::size_t i = 0; i < tabs.size(); ++i) {
    if (tabs[i]->gameObject == clicked) return BattleCommand::Tabs(i);
  }
  // The clicked object belongs to none of the toggles.
  return {};
}
// Switches the toggle without a notification, as the tab is being set by code.
void BattleNavbarPanel::ShowTab(BattleCommand::Tabs tab) { tabs[std::size_t(tab)]->Set(true, Toggle::Notify::No); }
