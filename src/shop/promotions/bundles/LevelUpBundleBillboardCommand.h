#pragma once
#include "shop/promotions/bundles/OfferBillboardCommand.h"

class LevelUpBundlePurchaseBillboardEntry;
struct LevelUpOffer;

// The bundle for the player's level, offered for some hours after they reached it, and over the holidays.
class LevelUpBundleBillboardCommand final : public OfferBillboardCommand {
 public:
  // The card is created under `anchor`. The first overload is for the home screen, the second for the store's offers.
  static Ref<LevelUpBundleBillboardCommand> Create(BaseCommand* parent, GameObject* anchor);
  static Ref<LevelUpBundleBillboardCommand> Create(BaseCommand* parent, GameObject* anchor,
                                                   const std::string& gameObjectName);

 private:
  Routine RunInternal() override;
  void OnCardClicked() override;
  void InitializePanels(const LevelUpOffer& offer);
  Routine LoadBrands(std::string clubBrand, std::string ballBrand);

  std::string source = "MainMenu";  // where the card is shown, for analytics
  std::string offerId;
  double offerPrice = 0;
  Ref<LevelUpBundlePurchaseBillboardEntry> detailPanel;
};
