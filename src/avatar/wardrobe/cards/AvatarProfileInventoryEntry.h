#pragma once
#include "avatar/wardrobe/entries/ApparelPicture.h"
#include "avatar/wardrobe/entries/ApparelSelector.h"
#include "engine/ui/Label.h"

// A row of a profile's apparel list: a worn piece, and the Appearance piece over it.
class AvatarProfileInventoryEntry final : public TemplateParts {
 public:
  Part<ApparelSpecSelector> specSelector{this, "specSelector"};

  void Init(const ApparelItem& item, const Player& owner, const ApparelItem& look);  // `look` may be empty

 private:
  Part<ApparelPicture> picture{this, "picture"}, lookPicture{this, "lookPicture"};
  Part<Label> itemName{this, "itemName"}, itemLevel{this, "itemLevel"};
  Part<GameObject> appearanceLockedSection{this, "appearanceLockedSection"};
};
