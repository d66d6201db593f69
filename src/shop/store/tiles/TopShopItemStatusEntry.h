#pragma once
#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"

struct Item;

// The small banner that calls an item new, on sale or limited. Template: "TopShop/StatusBanner".
class TopShopItemStatusEntry final : public TemplateParts {
 public:
  void Init(const Item& item);  // the last status that applies: new, sale, limited
  void InitNewOnly(const Item& item);
  void InitSaleOnly(const Item& item);
  void InitLimitedTimeItem(const Item& item);
  void SetNew();
  void SetSale();
  void SetLimitedTime();

 private:
  void Update() override;
  void Show(std::string_view key, const Color& color);

  Part<Label> status{this, "status"};
  Part<Sprite> statusColor{this, "statusColor"};
  DateTime endOfSale = DateTime::Latest();
};
