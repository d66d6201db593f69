/*
 * Declares the column of slot buttons and the table that drives it. Each row of `tabs` ties a
 * button in the template to its slot and its label, and the panel's methods loop over those rows
 * instead of naming slots one by one.
 */
#pragma once
#include "data/images/DynamicButton.h"
#include "shop/equipment/screen/TopEquipmentInventory.h"
#include "shop/equipment/screen/TopEquipmentPanel.h"

class ClickListener;
struct Item;

// A slot's button, which shows the equipped item.
class EquipmentSlotButton final : public TemplateParts {
 public:
  void SetSlot(const Item* item, const std::string& label);  // null: the slot is empty

  // Stays None until the panel's Created copies the key from the table.
  EquipmentSlot slotKey = EquipmentSlot::None;
  Part<DynamicButton> slotButton{this, "slotButton"};
};

// The panel holds no reference to the inventory, so SetEquippedItemsOnButtons must be called again
// after a change.
class TopEquipmentMenuPanel final : public TopEquipmentPanel {
 public:
  void SetEquippedItemsOnButtons(const TopEquipmentInventory& inventory);
  void ShowActive(EquipmentSlot slot);
  Ref<ClickListener> CreateClickListener() const;

 private:
  struct Tab {
    Part<EquipmentSlotButton> button;
    EquipmentSlot key;
    const char* labelKey;
  };
  void Created() override;

  // A new slot needs a row here and a larger array size. The string after `this` must match the
  // name of the part in the template.
  Tab tabs[8]{{{this, "driverSlot"}, EquipmentSlot::Driver, "Generic.driver"},
              {{this, "lobWedgeSlot"}, EquipmentSlot::LobWedge, "Generic.LobWedge"},
              {{this, "sandWedgeSlot"}, EquipmentSlot::SandWedge, "Generic.SandWedge"},
              {{this, "woodSlot"}, EquipmentSlot::Wood, "Generic.Wood"},
              {{this, "hybridSlot"}, EquipmentSlot::Hybrid, "Generic.Hybrid"},
              {{this, "clubSetSlot"}, EquipmentSlot::Irons, "Equipment.IronSet"},
              {{this, "putterSlot"}, EquipmentSlot::Putter, "Generic.putter"},
              {{this, "ballSlot"}, EquipmentSlot::Balls, "Generic.ball"}};
};

Ref<TopEquipmentMenuPanel> CreateTopEquipmentMenuPanel();
