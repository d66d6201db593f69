#pragma once
#include "engine/ui/UiPanel.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class TopShopParentEntry;
struct Item;

// A strip with the player's personal offers: promotions and rented clubs, followed by the store's recommendations.
class TopShopMyOffersPanel final : public BasePanel {
 public:
  using Items = std::vector<std::shared_ptr<Item>>;

  void Init(const Items& recommendedItems, const Items& rentalItems);
  void ClearEntries();
  void UpdateVisuals();  // after cards have come or gone, or the view has moved
  bool IsEmpty() const;
  const Ref<ClickListener>& GetClickListener() const { return clickListener; }

  Part<GameObject> billboardGrid{this, "billboardGrid"};

 private:
  void Created() override;
  void AddEntries(const Items& items, GameObject* grid);
  Routine UpdateDisplayItems();

  Part<GameObject> recommendedGrid{this, "recommendedGrid"};
  Part<GameObject> recommendedItemPrefab{this, "recommendedItemPrefab"};
  Part<UiPanel> scrollViewPanel{this, "scrollViewPanel"};
  Part<GameObject> offersSection{this, "offersSection"};
  Part<GameObject> recommendedSection{this, "recommendedSection"};

  std::vector<Ref<TopShopParentEntry>> allItemEntries;
  Vector4 viewOfTiles{0};  // the visible region at the last update of the tiles
  Ref<ClickListener> clickListener = New<ClickListener>();
};

Ref<TopShopMyOffersPanel> CreateTopShopMyOffersPanelMobile();
