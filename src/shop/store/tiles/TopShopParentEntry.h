#pragma once
#include <memory>

#include "engine/ui/templates/TemplateParts.h"

class TopShopItemEntry;
struct Item;

// The place of one item in a grid. It is nearly empty, so that a page can have very many; the tile is there only while
// the place is near the view.
class TopShopParentEntry final : public Component {
 public:
  void Init(std::shared_ptr<Item> item) { currentItem = std::move(item); }
  bool ContainsItem(const Item& item) const;

  bool HasItemEnabled() const { return bool(itemContainer); }
  void EnableDetails(bool enable);
  void EnableItem(const std::string& templateName);
  void RemoveItem();

  // A card with just the name, which can stand in for the tile
  void Init() { CrateBlankEntry(); }
  void CrateBlankEntry();
  void RemoveEmptyContainers();
  void UpdateEmptyView(bool isInView);
  int GetWidgetWidth() const;
  void OnDisplay() { EnableDetails(true); }
  void OnHide() { RemoveItem(); }

  void SetForLoadMoreDisplay();  // the place offers more items instead of showing one

  std::shared_ptr<Item> currentItem;
  Ref<GameObject> itemContainer;
  Ref<TopShopItemEntry> itemEntry;
  bool loadMoreEntry = false;
  Ref<GameObject> addMoreContainer, addMoreEntryContainer;

 private:
  void Destroyed() override;

  Ref<GameObject> emptyDisplay;
};
