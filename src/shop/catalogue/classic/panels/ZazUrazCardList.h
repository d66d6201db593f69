#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItem.h"
#include "ui/BasePanel.h"

struct GetAvailableShopGearResponse;

// Shows the catalogue's list as cards, with switches that hide locked and owned items. While locked items are hidden,
// the last tile shows them again.
class ZazUrazCardList : public BasePanel {
 public:
  Event<void()> OnItemSelection;  // a card was pressed; its item is now `selectedItem`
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
