/*
 * Keeps the slot buttons in step with the bag. Created gives each button its slot key, which
 * SetSlot needs to tell optional slots from required ones. After that, SetEquippedItemsOnButtons
 * passes each button the item of its slot, and ShowActive highlights one of them. The panel only
 * displays; it doesn't change the inventory.
 */
#include "shop/equipment/screen/TopEquipmentMenuPanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/EquipmentLogic.h"
#include "shop/equipment/ItemLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

PANEL(CreateTopEquipmentMenuPanel, TopEquipmentMenuPanel, "TopEquipment/TopEquipmentMenuPanel", BaseWidth)

void EquipmentSlotButton::SetSlot(const Item* item, const std::string& label) {
  using StringTable::GetExpandedString;
  // A custom bag names the item itself and marks the slot as optional or required. In simple mode
  // the slot's label stays, and only a wedge gets a second line with its kind.
  if (!PlayerLogic::IsSimpleEquipment()) {
    const bool isOptional = TopEquipmentInventory::IsOptionalSlot(slotKey);
    slotButton->SetLabelAndSubLabel(
        item ? EquipmentLogic::AdvancedSlotLabel(item) : label,
        GetExpandedString(isOptional ? "ForgotPasswordPanel.optional" : "ForgotPasswordPanel.required"));
  } else if (ItemLogic::IsWedge(item)) {
    slotButton->SetLabelAndSubLabel(
        label, GetExpandedString(ItemLogic::IsLobWedge(item) ? "EquipmentPanel.LobWedge" : "EquipmentPanel.SandWedge"));
  } else {
    slotButton->SetLabel(label);
  }
  // An empty slot hides the picture by making it transparent, so it has to be made opaque again
  // once an item arrives.
  slotButton->imageTexture->SetAlpha(item ? 1 : 0);
  if (item) slotButton->SetImageTexture(MediaProvider::GetMediaUrl(item->imageGame));
}

void TopEquipmentMenuPanel::Created() {
  for (const Tab& tab : tabs) tab.button->slotKey = tab.key;
}

void TopEquipmentMenuPanel::SetEquippedItemsOnButtons(const TopEquipmentInventory& inventory) {
  for (const Tab& tab : tabs) {
    tab.button->SetSlot(inventory.Equipped(tab.key).get(), StringTable::GetExpandedString(tab.labelKey));
  }
}

void TopEquipmentMenuPanel::ShowActive(EquipmentSlot slot) {
  // Going through the whole table also switches off the button that was active before.
  for (const Tab& tab : tabs) {
    if (tab.key == slot) {
      tab.button->slotButton->SetActivated();
    } else {
      tab.button->slotButton->SetDeactivated();
    }
  }
}

Ref<ClickListener> TopEquipmentMenuPanel::CreateClickListener() const {
  const auto clicks = New<ClickListener>();
  for (const Tab& tab : tabs) clicks->Attach(static_cast<Button*>(tab.button->slotButton->button));
  return clicks;
}
