#pragma once
#include "avatar/wardrobe/entries/ApparelPicture.h"
#include "shop/gear/GearAttribute.h"

// A row of the wardrobe's overview: a worn piece and its statistics.
class ApparelInventoryStatsEntry final : public TemplateParts {
 public:
  ApparelItem item;

  void Init(const ApparelItem& worn, const Player& owner);  // the piece must have a definition

 private:
  Part<ApparelPicture> picture{this, "picture"};
  Part<Label> itemName{this, "itemName"}, level{this, "level"};
  PartList<GearAttribute> gearAttributes{this, "attributes"};
};
