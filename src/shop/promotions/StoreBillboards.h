#pragma once
#include "shop/promotions/BillboardCommand.h"

struct Item;

// What the store recommends to the player.
class RecommendedItemBillboardCommand final : public BillboardCommand<RecommendedItemBillboardCommand> {
 private:
  void OnRun() override;  // stays
  Routine LoadItem();
  void OnClick() override;
};

// That there is a sale, for as long as it lasts.
class FlashSalesBillboardCommand final : public BillboardCommand<FlashSalesBillboardCommand> {
 private:
  Routine RunInternal() override;
  void OnClick() override;
};
