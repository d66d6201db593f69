#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

class TopShopItemEntry;
struct Item;

// A placeholder for a tile, with just the item's name.
class TopShopBlankEntry final : public TemplateParts {
 public:
  void Init(const Item* item);

 private:
  Part<Label> itemName{this, "itemName"};
};

// The cell of one item in a grid. The item's tile exists only while the cell is near the view, so that even very long
// pages stay cheap.
class TopShopParentEntry final : public Component {
 public:
  void Init(std::shared_ptr<Item> item) { currentItem = std::move(item); }
  bool ContainsItem(const Item& item) const;

  bool HasItemEnabled() const { return bool(itemContainer); }
  void EnableDetails(bool enable);
  void EnableItem(const std::string& templateName);
  void RemoveItem();
  void OnDisplay() { EnableDetails(true); }
  void OnHide() { EnableDetails(false); }
  int GetWidgetWidth() const { return gameObject->Find<Widget>()->Width(); }

  void CrateBlankEntry();
  void RemoveEmptyContainers();
  void UpdateEmptyView(bool isInView) {
    if (isInView) {
      CrateBlankEntry();
    } else {
      RemoveEmptyContainers();
    }
  }

  std::shared_ptr<Item> currentItem;
  Ref<GameObject> itemContainer;
  Ref<TopShopItemEntry> itemEntry;

 private:
  Ref<GameObject> emptyDisplay;
};
