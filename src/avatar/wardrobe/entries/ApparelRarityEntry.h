#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/gear/GearDef.h"

// A badge that says how rare a piece of apparel is.
//   Instantiate<ApparelRarityEntry>(ApparelRarityEntry::templateName, locator)->Init(gear.itemRarity);
class ApparelRarityEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "Wardrobe/RarityBadge";

  void Init(GearRarity itemRarity);

 private:
  Part<Label> rarity{this, "rarity"};
  Part<Sprite> background{this, "background"};
};
