/*
 * Declares the card and the detail panel of a level-up bundle, both filled from one LevelUpOffer
 * through Init. The panel spreads the contents over four columns, and takes its close button and
 * countdown label from OfferPanel. The parts are declared with the name by which the template
 * knows them.
 */
#pragma once
#include "shop/promotions/TopHomeMenuBillboard.h"
#include "shop/promotions/bundles/OfferPanel.h"

struct LevelUpOffer;

// The card of a level-up bundle.
class LevelUpBundleHomeBillboardEntry final : public TopHomeMenuBillboard {
 public:
  void Init(const LevelUpOffer& shown);

 private:
  Part<Label> otherItemsLabel{this, "otherItemsLabel"};
  Part<TextureWidget> bundleItemTexture{this, "bundleItemTexture"};
  Part<TextureWidget> bundleBallTexture{this, "bundleBallTexture"};
};

// One thing that a bundle holds: its picture above two lines.
class LevelUpBundleColumn final : public TemplateParts {
 public:
  Part<Label> upperLabel{this, "upperLabel"};

  void Show(const std::string& pictureUrl, const std::string& upper, const std::string& lower);
  void ShowAmount(const std::string& pictureName, int amount, const char* nameKey);  // hidden if `amount` is 0

 private:
  // The part's name differs from the member's here, so renaming the member must leave the string
  // as it is.
  Part<TextureWidget> texture{this, "columnTexture"};
  Part<Label> lowerLabel{this, "lowerLabel"};
};

// The detail panel of a level-up bundle.
class LevelUpBundlePurchaseBillboardEntry final : public OfferPanel {
 public:
  void Init(const LevelUpOffer& shown);
  void ShowBrands(const std::string& clubBrand, const std::string& ballBrand);

 private:
  // Reached through OfferPanel::ShowTimeLeft, so the countdown on this panel uses its own wording
  // in place of the shared one.
  std::string ExpiryText(TimeSpan left) const override;

  Part<Label> titleLabel{this, "titleLabel"};
  Part<TextureWidget> headerTexture{this, "headerTexture"};
  Part<Label> discountLabel{this, "discountLabel"};
  Part<Label> itemListLabel{this, "itemListLabel"};
  Part<LevelUpBundleColumn> clubColumn{this, "clubColumn"}, ballColumn{this, "ballColumn"};  // or spins and scratchers
  Part<LevelUpBundleColumn> coinsColumn{this, "coinsColumn"}, creditsColumn{this, "creditsColumn"};
};
using LevelUpBundlePurchasePanel = LevelUpBundlePurchaseBillboardEntry;

Ref<LevelUpBundlePurchaseBillboardEntry> CreateLevelUpBundlePurchasePanel();
