/*
 * Runs the parts of the equipment screen as endless click loops, each on the listener of its own
 * panel. A click becomes a call on the screen command, which is the link between the parts: none
 * of them touches another's panel. The menu part also keeps the active slot, which changes only
 * through ChangeCategory.
 */
#include "shop/equipment/screen/TopEquipmentParts.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "net/errors/ErrorDialogCommand.h"
#include "shop/equipment/EquipmentLogic.h"

Routine TopEquipmentMenuCommand::RunInternal() {
  Open(CreateTopEquipmentMenuPanel());
  panel->SetEquippedItemsOnButtons(Screen().PlayerInventory());
  for (;;) {
    const auto clicked = co_await click->NextOrBack();
    if (clicked->name == ApplicationEventManager::AndroidBackKeyName) Screen().OnBackButton();
    const auto* slot = clicked->FindInParents<EquipmentSlotButton>();
    // A click outside a slot button finds no slot, and a click on the active slot changes nothing.
    if (slot && slot->slotKey != activeSlot) Screen().ChangeCategory(slot->slotKey);
  }
}

void TopEquipmentMenuCommand::ChangeCategory(EquipmentSlot slot) {
  activeSlot = slot;
  panel->ShowActive(slot);
}

Routine TopEquipmentInventoryCommand::RunInternal() {
  Open(CreateTopEquipmentInventoryPanel());
  for (;;) {
    co_await click;
    if (const auto clicked = click->Pop()) HandleClick(*clicked);
  }
}

void TopEquipmentInventoryCommand::HandleClick(const GameObject& clicked) {
  // A family button goes first: it switches both list and inspector, and returns before an entry
  // is looked for.
  if (const auto family = panel->OtherFamilyOf(clicked)) {
    return Screen().ChangeInventoryAndInspector(*family, EquipmentLogic::AdditionalSlotKey(*family));
  }
  auto* entry = clicked.Find<TopEquipmentItemEntry>();
  if (entry && entry != panel->CurrentSelectionEntry()) Screen().ChangeSelectedItem(entry);
}

Routine TopEquipmentInspectorCommand::RunInternal() {
  Open(CreateTopEquipmentInspectorPanel());
  for (;;) {
    co_await click;
    const auto clicked = click->Pop();
    const Ref<TopEquipmentItemEntry> entry(panel->InspectedEntry());
    if (!entry) continue;
    if (panel->IsPurchaseButton(clicked)) {
      co_await Screen().PurchaseItem(entry->currentItem);
    } else if (Screen().PlayerInventory().IsEquippedClub(*entry->currentItem)) {
      co_await ShowClubAlreadyEquipped();
    } else {
      Screen().EquipItem(*entry);
    }
    // The purchase and the dialog suspend this loop, so clicks that piled up meanwhile are dropped
    // instead of being handled late.
    click->PopAll();
  }
}

Routine TopEquipmentInspectorCommand::ShowClubAlreadyEquipped() {
  using StringTable::GetExpandedString;
  co_await Call(ErrorDialogCommand::Create(this, GetExpandedString("Equipment.AlreadyEquipped"),
                                           GetExpandedString("Equipment.EquippedInDifferentSlot")));
}
