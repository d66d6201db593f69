/*
 * Creates a notice, fills in its text and starts a timer on the panel itself that destroys it.
 */
#include "shop/equipment/EquipmentSavedPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateEquipmentSavedPanel, EquipmentSavedPanel, "EquipmentSavedPanel", BaseWidth)

void EquipmentSavedPanel::Init(SaveType type) {
  // Indexed by the value of SaveType, so the order must match the enum: Copied is 4 and picks
  // "copied". A new type needs a text here, or the index runs past the end.
  static constexpr const char* texts[] = {"appearanceSaved",  "equipmentSaved", "optionsSaved",
                                          "DefaultsRestored", "copied",         "PromoCode.Redeemed"};
  textLabel->SetText(StringTable::GetExpandedString(texts[int(type)]));
}

Ref<EquipmentSavedPanel> EquipmentSavedPanel::ShowOnce(SaveType type) {
  const auto panel = CreateEquipmentSavedPanel();
  panel->Init(type);
  panel->StartRoutine(panel->CloseAfterDelay());  // runs on the panel, which closes even if the caller is gone
  return panel;
}
Ref<EquipmentSavedPanel> EquipmentSavedPanel::ShowText(const std::string& text) {
  // The type only supplies a text that is replaced below. The call creates the panel and starts
  // its timer.
  const auto panel = ShowOnce(SaveType::Options);
  panel->check->SetActive(false);
  panel->textLabel->SetText(text);
  return panel;
}
Routine EquipmentSavedPanel::CloseAfterDelay() {
  co_await Seconds(closeDialogDelay);
  Destroy();
}
