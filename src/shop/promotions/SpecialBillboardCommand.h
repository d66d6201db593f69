#pragma once
#include "shop/promotions/BillboardCommand.h"
#include "shop/promotions/PromoAsset.h"

// What the operators of the game want to show to players like this one. Without anything it leads to the tournaments.
class SpecialBillboardCommand final : public BillboardCommand<SpecialBillboardCommand> {
 private:
  void OnRun() override;  // stays
  Routine LoadPromo();
  Routine ShowPromo();
  Routine LookUpTourney();
  void OnClick() override;
  Routine FollowPromo();

  std::shared_ptr<PromoAsset> promoAsset;
};
