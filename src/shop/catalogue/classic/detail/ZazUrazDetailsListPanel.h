#pragma once
#include "shop/catalogue/classic/panels/ZazUrazCardList.h"

// The cards of a department beside the detail view. The selected item is never hidden, and is kept in view.
class ZazUrazDetailsListPanel final : public ZazUrazCardList {
 public:
  void Init() override;
  void Reset() override;
  void RefreshPanel();  // what the cards say of price and stock

 private:
  bool IsListed(const Item& item) const override;
  void Center();
  Routine CenterWhenPlaced();
};
