#pragma once
#include "shop/promotions/TopHomeMenuBillboard.h"
#include "shop/promotions/bundles/DesktopBundles.h"

// The card of the starter bundles: their three pictures side by side, each with what it saves.
class PromoBundleHomeBillboardEntry : public TopHomeMenuBillboard {
 public:
  void Init(const std::vector<BundlePromo>& offers);
  void ShowDiscount(std::size_t tier, const std::string& text);  // hidden if `text` is empty

 private:
  virtual std::string PictureOf(const BundlePromo& offer) const;  // empty: none

  PartList<TextureWidget> itemTextures{this, "itemTextures"};
  PartList<GameObject> percentParents{this, "percentParents"};
  PartList<Label> percentLabels{this, "percentLabels"};
};

// The same with the offers' own pictures in place of the tall ones. Nothing in the game uses it yet.
class PromoBundleHomePanel final : public PromoBundleHomeBillboardEntry {
 private:
  std::string PictureOf(const BundlePromo& offer) const override { return offer.imageUrl; }
};
