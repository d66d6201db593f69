#pragma once
#include "shop/store/checkout/choices/OptionEntries.h"

// One loft of a wedge.
class TopShopClubLoftEntry final : public TemplateParts {
 public:
  // Creates an entry for each loft in the chosen colour, and switches on the chosen loft.
  static std::vector<Ref<TopShopClubLoftEntry>> CreateAll(const TopShopData& shopData, GameObject* grid,
                                                          ItemLocks locks);

  Part<Toggle> toggle{this, "toggle"};
  ItemGroupItem groupItem;

 private:
  void Init(const TopShopData& shopData, const ItemGroupItem& loft, ItemLocks locks);

  Part<GameObject> lockedSection{this, "lockedSection"};
  Part<Label> loftValueLabel{this, "loftValueLabel"};
  Part<Label> unlockAtLevel{this, "unlockAtLevel"};
  Part<TopShopItemStatusBanner> itemStatusBanner{this, "itemStatusBanner"};
};
