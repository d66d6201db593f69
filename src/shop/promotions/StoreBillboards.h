#pragma once
#include "shop/promotions/BillboardCommand.h"

struct Item;

class RecommendedItemBillboardCommand final : public BillboardCommand<RecommendedItemBillboardCommand> {
 private:
  void OnRun() override;  // never ends by itself
  Routine LoadItem();
  void OnClick() override;
};

// Announces a sale while it lasts.
class FlashSalesBillboardCommand final : public BillboardCommand<FlashSalesBillboardCommand> {
 private:
  Routine RunInternal() override;
  void OnClick() override;
};
