#pragma once
#include "engine/ui/controls/Button.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItem.h"
#include "shop/promotions/PromoAsset.h"
#include "ui/BasePanel.h"

class ClickListener;
class TextureWidget;

// The picture of a promotion, dimmed with a note if the player's level or tier is too low.
class ZazUrazFeaturedItem final : public TemplateParts {
 public:
  ZazUrazFeaturedItem();

  PromoAsset promoAsset;

  void Init(const PromoAsset& asset);

 private:
  void Destroyed() override;

  Part<TextureWidget> image{this, "image"};
  Part<GameObject> unlockGraphic{this, "unlockGraphic"};
  Part<Label> unlockText{this, "unlockText"};
};

// Promotions, recommended items, and a button for each department.
class ZazUrazHomePanel final : public BasePanel {
 public:
  void Init();
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<ZazUrazFeaturedItem> featuredItemPrefab{this, "featuredItemPrefab"};
  Part<GameObject> featuredItemGrid{this, "featuredItemGrid"};
  Part<GameObject> recommendedItemGrid{this, "recommendedItemGrid"};
};

Ref<ZazUrazHomePanel> CreateZazUrazHomePanel();
