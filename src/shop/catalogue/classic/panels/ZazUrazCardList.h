#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItem.h"
#include "ui/BasePanel.h"

struct GetAvailableShopGearResponse;

// The cards of the catalogue's list, less those that its two switches hide. It follows the list when that is sorted or
// filtered. While locked items are hidden, a last tile offers to show them.
class ZazUrazCardList : public BasePanel {
 public:
  Event<void()> OnItemSelection;  // a card was pressed, and its item is the selected one
  Event<void()> OnFilterChange, OnGearTimerExpired;

  virtual void Init();
  virtual void Reset();
  void RefreshGear(const GetAvailableShopGearResponse& reply);
  void EnableButtons(bool areEnabled);

 protected:
  virtual bool IsListed(const Item& item) const;

  Part<ScrollView> dragPanel{this, "dragPanel"};
  Part<Button> lockedItemReference{this, "lockedItemReference"};
  std::vector<Ref<ZazUrazRecommendedItem>> allItems;

 private:
  void AddCard(const std::shared_ptr<Item>& item, std::size_t index);
  void OnCardClick(GameObject* card);
  void Connect(Toggle& checkbox, bool isOn, void (*filter)(bool));

  Part<GameObject> gridParent{this, "gridParent"};
  Part<Toggle> hideLockedCheckbox{this, "hideLockedCheckbox"};
  Part<Toggle> hideOwnedCheckbox{this, "hideOwnedCheckbox"};
};
