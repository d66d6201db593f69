#pragma once
#include "engine/draw/UiStyles.h"
#include "shop/store/checkout/choices/OptionEntries.h"

class TopShopClubLoftEntry;
struct Item;

// Base of the choices for one kind of item. Call Init() only once; the panel listens to the toggles.
class TopShopCheckOutItemEntry : public TemplateParts {
 public:
  void Init(const std::shared_ptr<TopShopData>& data, ItemLocks itemLocks);
  virtual void SelectionChange(const Item& /*item*/) {}
  virtual void LoftChange(const TopShopClubLoftEntry& /*loft*/) {}

  Part<TopShopQuantityAmountEntry> quantityAmountEntry{this, "quantityAmountEntry", Optional};
  Ref<TopShopSmallIconEntry> selectedEntry;  // the style that was chosen when the checkout opened

 protected:
  virtual void Fill() = 0;
  // An icon for each option, or for each colour of a wedge; without options, one for the item itself.
  void CreateStyles(GameObject* grid);
  void CreateOnlyStyle(GameObject* grid);

  std::shared_ptr<TopShopData> shopData;
  ItemLocks locks = ItemLocks::Shown;
};

// The part of the item's card on which the player chooses exactly what to buy, rent or give.
class TopShopCheckOutEntry final : public TemplateParts {
 public:
  void Init(const std::shared_ptr<TopShopData>& shopData, ItemLocks locks);
  void SelectionChange(const Item& item);
  void LoftChange(const TopShopClubLoftEntry& loft);

  // Both may be null.
  TopShopQuantityAmountEntry* QuantitySelector() const;
  Ref<TopShopCheckOutItemEntry> checkoutItemEntry;

 private:
  template <class T>
  void CreateItemEntry();
};
