#pragma once
#include <memory>

#include "avatar/wardrobe/ApparelCategory.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/TemplateParts.h"

class ApparelInventoryItemEnttry;
class ClickListener;
struct Player;

// The grid of the wardrobe: what the player wears, or the pieces of one category.
class ApparelInventoryGrid final : public TemplateParts {
 public:
  Part<ScrollView> inventoryScroll{this, "inventoryScroll"};

  void Init(std::shared_ptr<const Player> shown, const Ref<ClickListener>& listener);
  void SetCategory(const ApparelCategory* category);  // null: worn items; the grid is empty until Fill()
  void Fill();
  const ApparelCategory* ShownCategory() const { return shownCategory; }
  bool HasMorePages() const;

  void ShowArea(bool show);  // scrolled to the top
  ApparelInventoryItemEnttry* GetItemReference(std::string_view gearCode) const;
  void SetOnlyVisible(const ApparelInventoryItemEnttry* entry);  // null: shows all entries
  void LockAllEntries(bool isLocked);

 private:
  void CreateStats();
  void CreateItemsFor(const ApparelCategory& category);
  GameObject* AddToGrid(GameObject* prefab);

  Part<GameObject> itemPrefab{this, "inventoryItemPrefab"}, statPrefab{this, "inventoryStatPrefab"};
  Part<GameObject> gridArea{this, "gridArea"};
  Part<Grid> inventoryGrid{this, "inventoryGrid"};
  Value<int> itemsPerLine{this, "itemsPerLine", 3};
  Value<Vector2> itemSize{this, "itemSize", {}}, statSize{this, "statSize", {}};

  std::shared_ptr<const Player> player;
  Ref<ClickListener> clicks;
  const ApparelCategory* shownCategory = nullptr;
  std::vector<Ref<GameObject>> gridItems;
};
