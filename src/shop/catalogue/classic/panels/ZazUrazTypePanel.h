#pragma once
#include "core/terms/ItemCategory.h"
#include "engine/ui/layout/Grid.h"
#include "shop/catalogue/Brand.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItem.h"
#include "ui/BasePanel.h"

class ClickListener;
class TextureWidget;

class ZazUrazClubTypeSelector final : public TemplateParts {
 public:
  ZazUrazClubTypeSelector();
  ~ZazUrazClubTypeSelector() override;

  ItemCategory itemCategory = ItemCategory::None;

  void Init(ItemCategory category);

 private:
  Part<Label> title{this, "title"};
  Part<TextureWidget> texture{this, "texture"};
};

class ZazUrazBrandItem final : public TemplateParts {
 public:
  ZazUrazBrandItem();

  Brand brand;

  void Init(const Brand& shown);

 private:
  void Destroyed() override;

  Part<Label> brandName{this, "brandName"};
  Part<TextureWidget> brandLogo{this, "brandLogo"};
};

// Shows a tile for each option of the current department: club types, brands, or coin gear with its upgrades.
class ZazUrazTypePanel final : public BasePanel {
 public:
  void Init();
  void RefreshPanel();  // updates price and ownership on the cards
  Ref<ClickListener> CreateClickListener() const;

 private:
  void CreateClubTypes();
  void CreateBrands();
  void CreateCoinGearTypes();

  Part<ZazUrazClubTypeSelector> clubTypePrefab{this, "clubTypePrefab", Optional};
  Part<ZazUrazBrandItem> brandTypePrefab{this, "brandTypePrefab", Optional};
  Part<GameObject> gapPrefab{this, "gapPrefab", Optional};  // placeholder for a missing upgrade
  Part<Grid> grid{this, "gridParameters"};
  Part<Label> panelTitle{this, "panelTitle"};
};

Ref<ZazUrazTypePanel> CreateZazUrazTypePanel();
Ref<ZazUrazTypePanel> CreateZazUrazCoinGearPanel();
