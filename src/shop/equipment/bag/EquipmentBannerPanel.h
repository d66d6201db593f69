#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "shop/equipment/inventory/PlayerInventory.h"
#include "ui/BasePanel.h"

// The name of an entry between the logos of its brand and its model. Nothing in the game uses it yet.
class EquipmentBannerPanel final : public BasePanel {
 public:
  void UpdateView(const PlayerInventory::Entry& entry);  // null only reloads the logos
  void PositionPanel(bool toTheRight);

 private:
  void Destroyed() override;
  void Describe(const PlayerInventory::InventoryData& entry);

  Part<GameObject> bannerImageParent{this, "bannerImageParent"};
  Part<Label> itemName{this, "itemName"};
  Part<TextureWidget> brandLogo{this, "brandLogo"}, modelLogo{this, "modelLogo"};
  std::string brandUrl, modelUrl;
};

Ref<EquipmentBannerPanel> CreateEquipmentBannerPanel();
