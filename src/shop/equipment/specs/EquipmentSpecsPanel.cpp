/*
 * Picks the view that suits an inventory entry and hides the others. UpdateSpecsView leads the
 * way: GetSpecsParent selects by type, ShowOnly activates the result, and the view fills itself
 * from one entry or two. Visibility fades the panel as a whole.
 */
#include "shop/equipment/specs/EquipmentSpecsPanel.h"

#include "core/logging/DebugUtils.h"

PANEL(CreateEquipmentSpecsPanel, EquipmentSpecsPanel, "Equipment/EquipmentSpecsPanel", BaseWidth)

void EquipmentSpecsPanel::Started() {
  if (!isPurchaseFlow && !Template::ShowsSampleRows()) HideAllSpecPanels();
}

void EquipmentSpecsPanel::UpdateSpecsView(const PlayerInventory::Entry& entry,
                                          const PlayerInventory::Entry& compareWith) {
  EquipmentBaseSpecs* view = entry ? GetSpecsParent(*entry) : nullptr;
  ShowOnly(view);
  if (!view) return;
  if (compareWith) {
    view->ShowCompareSpecs(*entry, *compareWith);
  } else {
    view->ShowSingleSpecs(*entry);
  }
}

EquipmentBaseSpecs* EquipmentSpecsPanel::GetSpecsParent(const PlayerInventory::InventoryData& entry) {
  using enum PlayerInventory::EquipmentType;
  switch (entry.type) {
    case Ball: return &*ballSpecs;
    // A bag has no view, so the panel fades out, and no error is logged.
    case Bag: Visibility(false); return nullptr;
    case Club:
      if (entry.optionType == PlayerInventory::OptionType::Putter) return &*putterSpecs;
      return &*clubsSpecs;
    case ClubSet:
      // Without this optional view, a set ends up at the error below.
      if (clubSetSpecs) return &*clubSetSpecs;
  }
  DebugUtils::LogError("No spec panel for this equipment type");
  return nullptr;
}

void EquipmentSpecsPanel::ShowOnly(const EquipmentBaseSpecs* view) {
  for (auto* one : gameObject->FindAllInChildren<EquipmentBaseSpecs>(GameObject::Search::All)) {
    one->gameObject->SetActive(one == view);
  }
}

void EquipmentSpecsPanel::Visibility(bool show) {
  if (!show) {
    panelTween->OnceFinished(this, [this] {
      // The direction is checked at the end, since the panel may have been told to show again
      // during the fade.
      if (!panelTween->IsForward()) HideAllSpecPanels();
    });
  }
  panelTween->Play(show);
}
