#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/motion/Tweens.h"
#include "shop/promotions/bundles/DesktopBundles.h"
#include "shop/promotions/bundles/OfferPanel.h"

class TextureWidget;

// One line of what a bundle holds.
class PromoBundleDetailEntry final : public TemplateParts {
 public:
  enum class Kind { Item, Credits };
  void Init(const std::string& name, Kind kind);

 private:
  Part<GameObject> arrowParent{this, "arrowParent"};
  Part<GameObject> coinParent{this, "coinParent"};
  Part<Label> itemLabel{this, "itemLabel"};
};

// One of the three starter bundles. The list of what it holds slides over its picture.
class PromoBundleItem final : public TemplateParts {
 public:
  PromoBundleItem();
  ~PromoBundleItem() override;

  void Init(const BundlePromo& shown);
  void LoadPictures();
  std::string UpdatePrices(const std::vector<std::shared_ptr<Item>>& items);  // returns the discount, as "25%"
  void EndLoading() { priceLoader->SetActive(false); }
  void ShowDetails(bool show);

 private:
  Part<Label> titleLabel{this, "tierTitleLabel"};
  Part<GameObject> discountPercentageOffParent{this, "discountPercentageOffParent"};
  Part<Label> discountPercentageLabel{this, "discountPercentageLabel"};
  Part<GameObject> priceLoader{this, "priceLoader"};
  Part<GUIStreamedTexture> itemTexture{this, "itemTexture"};
  PartList<TextureWidget> brandTextures{this, "brandTextures"};
  Part<Button> lessInfoButton{this, "lessInfoButton"};
  Part<Label> lessInfoLabel{this, "lessInfoLabel"};
  Part<TweenPosition> detailTween{this, "detailTween"};
  Part<GameObject> promoBundleDetailTable{this, "promoBundleDetailTable"};
  Part<PromoBundleDetailEntry> detailEntryPrefab{this, "detailEntryPrefab"};
  Value<int> detailSlots{this, "detailSlots", 5};  // the last one is for the credits

  BundlePromo offer;
  bool showsDetails = false;
};

// The three starter bundles side by side.
class PromoBundlePurchasePanel final : public OfferPanel {
 public:
  PartList<PromoBundleItem> tiers{this, "tiers"};  // bronze, silver, gold

  void OnOpened() override;
};

Ref<PromoBundlePurchasePanel> CreatePromoBundlePurchasePanel();
