#pragma once
#include "shop/store/checkout/choices/OptionEntries.h"

// One loft of a wedge.
class TopShopClubLoftEntry final : public TemplateParts {
 public:
  // One for each loft of a wedge in the chosen colour. That of the chosen loft is on.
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
