#pragma once
#include "core/NotBuilt.h"
#include "shop/promotions/BillboardCommand.h"

// Cards of offers that nobody makes yet: each ends at once, as without an offer.
template <class T>
class UnbuiltBillboard : public BillboardCommand<T> {
 private:
  Routine RunInternal() override {
    NotBuilt("offers on the home screen: " + ClassName(*this));
    co_return;
  }
};
class PromosMenuBillboardCommand final : public UnbuiltBillboard<PromosMenuBillboardCommand> {};
class LevelUpBundleBillboardCommand final : public UnbuiltBillboard<LevelUpBundleBillboardCommand> {};

class PromoBundleBillboardCommand final : public UnbuiltBillboard<PromoBundleBillboardCommand> {
 public:
  enum class Result { None, Purchased, ShowSavePanel };
  // Nothing here changes the result, so whoever reads it after the run finds None.
  Result result = Result::None;
};
class TieredSpenderBillboardCommand final : public UnbuiltBillboard<TieredSpenderBillboardCommand> {
 public:
  enum class Result { None, Cancel, Clicked };
  // Starts as Cancel, unlike the bundle's result, so a run that ends at once reads as cancelled.
  Result result = Result::Cancel;
};
