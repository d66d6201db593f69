#include "ui/OwnPanel.h"

#include "ui/BasePanel.h"
#include "ui/PanelVeil.h"

void SuspendedPanels::Add(const BaseCommand* command, BasePanel* panel) {
  Ref<SuspendedPanels> list(command->gameObject->Find<SuspendedPanels>());
  if (!list) list = command->gameObject->Add<SuspendedPanels>();
  std::erase_if(list->panels, [](const auto& one) { return !one; });
  list->panels.emplace_back(panel);
  if (command->IsSuspended()) PanelVeil::Set(panel, PanelVeil::Suspension, true);
}
std::vector<BasePanel*> SuspendedPanels::AllBelow(const BaseCommand* command) {
  std::vector<BasePanel*> all;
  if (!command || !command->gameObject) return all;
  for (const auto* list : command->gameObject->FindAllInChildren<SuspendedPanels>()) {
    all.insert(all.end(), list->panels.begin(), list->panels.end());
  }
  return all;
}
void SuspendedPanels::Hide(const BaseCommand* command, bool hide) {
  const auto* list = command->gameObject->Find<SuspendedPanels>();
  if (!list) return;
  for (BasePanel* panel : std::vector(list->panels)) PanelVeil::Set(panel, PanelVeil::Suspension, hide);
}
