#pragma once
#include "shop/catalogue/classic/panels/ZazUrazCardList.h"

// The department's cards beside the detail view. The selected item ignores the filters and is scrolled into view.
class ZazUrazDetailsListPanel final : public ZazUrazCardList {
 public:
  void Init() override;
  void Reset() override;
  void RefreshPanel();  // updates price and stock on the cards

 private:
  bool IsListed(const Item& item) const override;
  void Center();
  Routine CenterWhenPlaced();
};
