/*
 * Adds one cover to each panel when created and takes it off when destroyed, passing over panels
 * that are gone by then.
 */
#include "ui/Covered.h"

#include "engine/object/Guard.h"
#include "ui/BasePanel.h"
#include "ui/PanelVeil.h"

Covered::Covered(const std::vector<BasePanel*>& panels) {
  for (BasePanel* panel : panels) {
    if (!panel || !panel->gameObject) continue;
    covered.emplace_back(panel);
    PanelVeil::ChangeCovers(panel, 1);
  }
}
Covered::~Covered() {
  for (BasePanel* panel : covered) {
    if (IsThere(panel)) RunGuarded(panel, [panel] { PanelVeil::ChangeCovers(panel, -1); });
  }
}
