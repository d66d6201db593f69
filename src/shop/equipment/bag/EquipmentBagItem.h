#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "shop/equipment/inventory/PlayerInventory.h"

// A place in the bag with a picture of its content: the bag itself, the ball, a club or the set of irons. Nothing in
// the game uses it yet.
class EquipmentBagItem final : public TemplateParts {
 public:
  void Init(const PlayerInventory::Entry& newEntry);  // null only clears the category
  void ClearData();

  void SetRequired(const Color& color);
  void SetHighlight(const Color& color) { SetColorAndAlpha(color, 1); }
  void SetColorAndAlpha(const Color& color, float imageAlpha);

  PlayerInventory::Entry entry;                                            // null if the place is empty
  PlayerInventory::OptionType type = PlayerInventory::OptionType::Driver;  // of the last entry
  Part<Sprite> background{this, "background"};

 private:
  void Created() override;
  void Destroyed() override;
  void ShowCategory(const std::string& text);

  Part<Label> category{this, "category", Optional};
  Part<GameObject> noItemLabel{this, "noItemLabel", Optional}, missingItem{this, "missingItem", Optional};
  Part<GUIStreamedTexture> streamedTexture{this, "streamedTexture"};
};

// The path of an entry's picture; empty when it has no definition.
std::string IconUrlOf(const PlayerInventory::InventoryData& entry);
