#include "ui/PanelHider.h"

#include "core/commands/CommandHook.h"
#include "engine/data/Text.h"
#include "engine/ui/UiPanel.h"
#include "ui/BasePanel.h"
#include "ui/PanelVeil.h"

void PanelHider::Created() {
  CommandHook::onCommand->Add(this, [this](const CommandHook::Words& words) {
    if (words.size() < 3 || ToLower(words[0]) != "ui") return;
    if (words[1] == "hide") hiddenDebugPanels.push_back(words[2]);
    if (words[1] == "show") {
      std::erase_if(hiddenDebugPanels, [&](const auto& key) { return words[2] == "all" || key == words[2]; });
    }
  });
}

bool PanelHider::IsMeant(const BasePanel& panel) const {
  return std::ranges::any_of(hiddenDebugPanels,
                             [&](const auto& key) { return key == "all" || key == panel.gameObject->name; });
}
void PanelHider::LateUpdate() {
  std::erase_if(hidden, [this](const auto& panel) {
    if (panel && IsMeant(*panel)) return false;
    if (panel) PanelVeil::Set(panel, PanelVeil::Debug, false);
    return true;
  });
  if (hiddenDebugPanels.empty()) return;
  for (BasePanel* panel : gameObject->FindAllInChildren<BasePanel>()) {
    const auto* drawn = panel->gameObject->Find<UiPanel>();
    if (!IsMeant(*panel) || !drawn || drawn->Alpha() <= 0) continue;  // the panel may already be hidden
    PanelVeil::Set(panel, PanelVeil::Debug, true);
    hidden.emplace_back(panel);
  }
}
