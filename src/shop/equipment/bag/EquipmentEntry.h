#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "shop/equipment/inventory/PlayerInventory.h"

// The small tile of one entry of the inventory. Nothing in the game uses it yet.
class EquipmentEntry final : public TemplateParts {
 public:
  void Init(const PlayerInventory::Entry& entry);
  void UpdateEquippedTag(const PlayerInventory::InventoryData& entry) { equippedTag->SetActive(entry.isEquipped); }

  PlayerInventory::Entry item;

 private:
  void Destroyed() override;

  Part<GameObject> equippedTag{this, "equippedTag"}, noItemLabel{this, "noItemLabel"};
  Part<Label> itemName{this, "itemName"};
  Part<GUIStreamedTexture> streamedTexture{this, "streamedTexture"};
};

Ref<EquipmentEntry> CreateEquipmentEntry();
