#include "ui/PanelVeil.h"

#include "ui/BasePanel.h"

PanelVeil& PanelVeil::Of(GameObject& panel) {
  PanelVeil* const veil = panel.Find<PanelVeil>();
  return veil ? *veil : *panel.Add<PanelVeil>();
}
void PanelVeil::Set(BasePanel* panel, Reason reason, bool isHidden) {
  if (!panel || !panel->gameObject) return;
  unsigned& reasons = Of(*panel->gameObject).reasons;
  reasons = isHidden ? reasons | reason : reasons & ~reason;
  panel->Hide(reasons & Flow);  // Hide() checks all reasons.
}
void PanelVeil::ChangeCovers(BasePanel* panel, int by) {
  const int left = Of(*panel->gameObject).covers += by;
  Set(panel, Cover, left > 0);
}
