#pragma once
#include <map>

#include "engine/object/Object.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/store/TopShopFilterData.h"

class PurchaseItemRequest;

// What the player is looking at during one visit to the store, and what of it they would buy. The grid, the card, the
// checkout and the receipt share it.
struct TopShopData {
  TopShopFilterData filterData;
  std::shared_ptr<Item> selectedItem;         // once an option was chosen, that option's item
  std::shared_ptr<Item> variationItem;        // of the option chosen last
  std::shared_ptr<ItemWrapper> itemWrapper;   // as it was loaded
  std::shared_ptr<ItemWrapper> purchaseItem;  // the item, and the options to choose from
  std::vector<ItemGroupItem> groupItems;      // of a ball or a wedge
  std::int32_t purchaseAmount = 1;
  std::int32_t selectedGroupItemIndex = 0;  // among the options of `purchaseItem`; for a wedge it gives the colour
  std::optional<ItemGroupItem> loftItem;    // gives a wedge's loft
  std::shared_ptr<Item> recommendedItem;    // that the store is to open next
  bool showComparison = false;              // with what the player has equipped
  bool showRecommendation = true, allowToGoToEquipment = true;
  std::map<std::string, std::vector<ItemGroupItem>> wedgeGroups;  // by colour

  // Choosing
  void SetItem(std::shared_ptr<Item> item);  // forgets the option and the loft
  void SetItemWrapper(std::shared_ptr<ItemWrapper> wrapper, const std::optional<ItemGroupItem>& groupItem = {});
  // With a group item, that is the only option of a snack.
  void SetPurchaseItem(std::shared_ptr<ItemWrapper> wrapper, const std::optional<ItemGroupItem>& groupItem = {});
  void SetGroupItem(const ItemGroupItem& groupItem);
  static const ItemGroupItem& FixGroupItemPrice(const ItemGroupItem& groupItem);  // its item takes its price
  void ResetSelectionIndex(const ItemGroupItem& groupItem);
  void SetSelection(const ItemGroupItem& groupItem) { ResetSelectionIndex(groupItem); }
  void SetLoftValue(const ItemGroupItem& groupItem) { loftItem = groupItem; }
  void SetRecommendedItemAsItem();
  void ClearSelectedBrands() { filterData.selectedBrands.clear(); }
  bool IsSelectedSubItem(std::int32_t index) const { return index == selectedGroupItemIndex; }
  bool IsSelectedWedge(const ItemGroupItem& groupItem) const;  // it has the chosen loft

  // A wedge has one group item for each colour and loft.
  void SetWedgeGroups();
  std::optional<ItemGroupItem> WedgeGroupItem() const;  // of the chosen colour and loft
  std::vector<ItemGroupItem> WedgeItems() const;        // the lofts of the chosen colour
  bool PurchaseItemIsWedge() const;
  Guid WedgeGuid() const;

  // What is bought
  std::shared_ptr<Item> CurrentPurchaseItem() const;
  std::shared_ptr<Item> CurrentPurchaseItemFromGroup() const;
  Guid PurchaseId() const;
  Guid ClubPurchaseId() const;
  std::optional<std::string> GroupKey() const;
  Guid RentalItem() const;
  Ref<PurchaseItemRequest> ItemToPurchase() const;

 private:
  void SetClub(const ItemWrapper& wrapper);
  void SetWedge(const ItemWrapper& wrapper);
  void SetBall(const ItemWrapper& wrapper);
  void SetSnack(const ItemWrapper& wrapper, const std::optional<ItemGroupItem>& groupItem);
  const ItemGroupItem* FindChosenOption() const;
};
