#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class ApparelRarityEntry;
struct Item;

// The logos of an item's brand and model, and the rarity of limited apparel. Templates:
// "TopShop/BrandBanner", and "TopShop/TileBrand" without the model.
class TopShopBrandEntry final : public TemplateParts {
 public:
  void Init(const Item& item);
  void SetLogos(const Item& item);
  void SetApparel(const Item& item);

 private:
  void Destroyed() override;

  Part<GameObject> apparelRarityEntryLocator{this, "apparelRarityEntryLocator"};
  Part<GameObject> logoTable{this, "logoTable"};
  Part<TextureWidget> brandLogo{this, "brandLogo"};
  Part<TextureWidget> modelLogo{this, "modelLogo", Optional};
  Part<TextureWidget> logoBrand{this, "logoBrand"};  // brand and model in one
  Ref<ApparelRarityEntry> rarityEntry;
};
