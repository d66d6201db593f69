#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "shop/store/TopShopFilterData.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The header and buttons of a filter screen. The filters are on a separate panel above.
class FilterPanel final : public BasePanel {
 public:
  void Init();
  void InitWithHeader(const std::string& text) { SetHeader(text); }
  void SetHeader(const std::string& text) { headerLabel->SetText(text); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(applyButton, closeButton, resetButton); }

  Part<Button> applyButton{this, "applyButton"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> resetButton{this, "resetButton"};

 private:
  Part<Label> headerLabel{this, "headerLabel"};
};

// The toggle of one brand, or of all of them.
class BrandFilter final : public TemplateParts {
 public:
  Toggle* GetToggle() const { return gameObject->Find<Toggle>(); }
  bool IsAllOption() const { return brandCode->empty(); }

  Value<std::string> brandCode{this, "brandCode", ""};
};

// The store's filters and sort orders, with the number of matching items.
class TopShopFilterPanel final : public BasePanel {
 public:
  void Init(const TopShopFilterData& filterData);
  void SetFilterData(const TopShopFilterData& filterData);  // queues no click
  int UpdateItemCount(const TopShopFilterData& filterData);
  const BrandFilter* GetBrandFilterToggle(const GameObject* clicked) const;  // or none
  bool IsSortToggle(const GameObject* clicked) const;
  ItemSortOrder ChosenOrder() const;
  Ref<ClickListener> CreateClickListener() const;

  Part<Toggle> ownedItems{this, "ownedItems"};
  Part<Toggle> lockedItems{this, "lockedItems"};

 private:
  std::array<std::pair<Toggle*, ItemSortOrder>, 4> SortToggles() const;

  Part<Toggle> toggleSortPriceHighToLow{this, "toggleSortPriceHighToLow"};
  Part<Toggle> toggleSortPriceLowToHigh{this, "toggleSortPriceLowToHigh"};
  Part<Toggle> toggleSortLevelHighToLow{this, "toggleSortLevelHighToLow"};
  Part<Toggle> toggleSortLevelLowToHigh{this, "toggleSortLevelLowToHigh"};
  PartList<BrandFilter> brandFilters{this, "brandFilters"};
  Part<Label> itemFilterCountLabel{this, "itemFilterCountLabel"};
};

Ref<FilterPanel> CreateFilterPanel();
Ref<TopShopFilterPanel> CreateTopShopFilterPanel();
