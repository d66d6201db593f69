#pragma once
#include "shop/promotions/BillboardCommand.h"
#include "shop/promotions/PromoAsset.h"

// Shows the promotion that the store server has for this player. Without one, the card links to the tournaments.
class SpecialBillboardCommand final : public BillboardCommand<SpecialBillboardCommand> {
 private:
  void OnRun() override;  // never ends by itself
  Routine LoadPromo();
  Routine ShowPromo();
  Routine LookUpTourney();
  void OnClick() override;
  Routine FollowPromo();

  std::shared_ptr<PromoAsset> promoAsset;
};
