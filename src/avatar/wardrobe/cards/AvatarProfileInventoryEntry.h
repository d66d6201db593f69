#pragma once
#include "avatar/wardrobe/entries/ApparelPicture.h"
#include "avatar/wardrobe/entries/ApparelSelector.h"
#include "engine/ui/Label.h"

// A row of a profile's apparel: a piece that is worn, and the look that is worn over it.
class AvatarProfileInventoryEntry final : public TemplateParts {
 public:
  Part<ApparelSpecSelector> specSelector{this, "specSelector"};

  void Init(const ApparelItem& item, const Player& owner, const ApparelItem& look);  // The look may be an empty one.

 private:
  Part<ApparelPicture> picture{this, "picture"}, lookPicture{this, "lookPicture"};
  Part<Label> itemName{this, "itemName"}, itemLevel{this, "itemLevel"};
  Part<GameObject> appearanceLockedSection{this, "appearanceLockedSection"};
};
