#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

class TopShopItemEntry;
struct Item;

// A card with just the name of an item, which stands in for its tile.
class TopShopBlankEntry final : public TemplateParts {
 public:
  void Init(const Item* item);

 private:
  Part<Label> itemName{this, "itemName"};
};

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
  void OnDisplay() { EnableDetails(true); }
  void OnHide() { EnableDetails(false); }
  int GetWidgetWidth() const { return gameObject->Find<Widget>()->Width(); }

  void CrateBlankEntry();
  void RemoveEmptyContainers();
  void UpdateEmptyView(bool isInView) { isInView ? CrateBlankEntry() : RemoveEmptyContainers(); }

  std::shared_ptr<Item> currentItem;
  Ref<GameObject> itemContainer;
  Ref<TopShopItemEntry> itemEntry;

 private:
  Ref<GameObject> emptyDisplay;
};
