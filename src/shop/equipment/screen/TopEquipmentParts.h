#pragma once
#include "shop/equipment/screen/TopEquipmentCommand.h"
#include "shop/equipment/screen/TopEquipmentInspectorPanel.h"
#include "shop/equipment/screen/TopEquipmentInventoryPanel.h"
#include "shop/equipment/screen/TopEquipmentMenuPanel.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"

// A part of the equipment screen: owns one panel, and passes its clicks on to the screen.
template <class Command, class Panel>
class TopEquipmentPart : public TypedBaseCommand<Command> {
 public:
  Ref<Panel> panel;  // null before the command runs

 protected:
  TopEquipmentCommand& Screen() const { return static_cast<TopEquipmentCommand&>(*this->Parent()); }
  void Open(const Ref<Panel>& created) {
    panel = OwnPanel(this, created);
    click = panel->CreateClickListener();
  }

  Ref<ClickListener> click;

 private:
  void SetLockInputInternal(bool isLocked) override {
    click->EnableAllColliders(!isLocked);
    click->PopAll();
  }
};

// The eight slots. Also handles the back key.
class TopEquipmentMenuCommand final : public TopEquipmentPart<TopEquipmentMenuCommand, TopEquipmentMenuPanel> {
 public:
  EquipmentSlot ActiveSlot() const { return activeSlot; }
  void ChangeCategory(EquipmentSlot slot);

 private:
  Routine RunInternal() override;

  EquipmentSlot activeSlot = EquipmentSlot::Driver;
};

// The items for the active slot.
class TopEquipmentInventoryCommand final
    : public TopEquipmentPart<TopEquipmentInventoryCommand, TopEquipmentInventoryPanel> {
 private:
  Routine RunInternal() override;
  void HandleClick(const GameObject& clicked);
};

// The item that is selected in the list.
class TopEquipmentInspectorCommand final
    : public TopEquipmentPart<TopEquipmentInspectorCommand, TopEquipmentInspectorPanel> {
 private:
  Routine RunInternal() override;
  Routine ShowClubAlreadyEquipped();
};
