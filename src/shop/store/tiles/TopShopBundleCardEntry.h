/*
 * Shows a billboard as a card with a picture, texts, a purchase button and a nested price part.
 * Init fills the card in one go; the public fields then tell which billboard, category and id the
 * card stands for.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "shop/promotions/Billboard.h"

// The price of a billboard's item.
class TopShopBundlePrice final : public TemplateParts {
 public:
  // Hides the price if the billboard has no item.
  void SetPrice(const Billboard& billboard);

 private:
  Part<GameObject> inGameCurrencySection{this, "inGameCurrencySection"};
  Part<Label> inGamePrice{this, "inGamePrice"};
  Part<Sprite> currencySprite{this, "currencySprite"};
};

// One billboard of the Deals tab. All of it is the button.
class TopShopBundleCardEntry final : public TemplateParts {
 public:
  static constexpr const char* billboardCategory = "BUNDLES";

  void Init(const Billboard& shown, const std::string& cardCategory);
  // Sets purchaseId and the texts, but not billboard or category; an empty title or text hides its
  // label.
  void SetCustomFields(const Billboard& shown);
  // An empty address leaves the picture as it is.
  void LoadBillboardImage(const std::string& url);
  void SetAsApparelPack() { apparelPackContents->SetActive(true); }

  Part<Button> purchaseButton{this, "purchaseButton"};
  Billboard billboard;
  std::string category, purchaseId;

 private:
  void Destroyed() override;

  Part<GameObject> customFields{this, "customFields"};
  Part<GameObject> apparelPackContents{this, "apparelPackContents"};
  Part<TextureWidget> adTexture{this, "adTexture"};
  Part<Label> title{this, "title"};
  Part<Label> description{this, "description"};
  Part<Label> purchaseButtonLabel{this, "purchaseButtonLabel"};
  Part<TopShopBundlePrice> bundlePrice{this, "bundlePrice"};
};
