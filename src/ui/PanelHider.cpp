#include "ui/PanelHider.h"

#include "debug/CommandHook.h"
#include "engine/data/Text.h"
#include "engine/ui/UiPanel.h"
#include "ui/BasePanel.h"

static bool IsMeant(const BasePanel& panel, const std::string& key) {
  return key == "all" || panel.gameObject->name == key;
}

void PanelHider::Created() {
  CommandHook::onCommand->Add(this, [this](const CommandHook::Words& words) {
    if (words.size() < 3 || ToLower(words[0]) != "ui") return;
    if (words[1] == "hide") Hide(words[2]);
    if (words[1] == "show") Show(words[2]);
  });
}
void PanelHider::Hide(const std::string& key) {
  for (BasePanel* panel : gameObject->FindAllInChildren<BasePanel>()) {
    const auto* drawn = panel->gameObject->Find<UiPanel>();
    if (!IsMeant(*panel, key) || !drawn || drawn->Alpha() <= 0) continue;  // it may be out of sight by itself
    panel->Hide(true);
    hiddenDebugPanels.emplace_back(panel);
  }
}
void PanelHider::Show(const std::string& key) {
  std::erase_if(hiddenDebugPanels, [&key](const auto& panel) {
    if (panel && !IsMeant(*panel, key)) return false;
    if (panel) panel->Hide(false);
    return true;
  });
}
