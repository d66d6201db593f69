#pragma once
#include "shop/promotions/bundles/OfferBillboardCommand.h"

class PromoBundleHomeBillboardEntry;
class PromoBundleItem;
class PromoBundlePurchasePanel;
struct BundlePromo;

// The three starter bundles, offered at set times after the account was made.
class PromoBundleBillboardCommand final : public OfferBillboardCommand {
 public:
  enum class Mode { Menu, CourseSelect };  // the second has no card: it shows the panel once
  enum class Result { None, Purchased, ShowSavePanel };

  // The card is created under `anchor`.
  static Ref<PromoBundleBillboardCommand> Create(BaseCommand* parent, GameObject* anchor,
                                                 const std::string& gameObjectName = "BillboardObject");

  Mode mode = Mode::Menu;
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void OnCardClicked() override;
  Routine LoadBundleData(std::size_t tier, BundlePromo offer);

  Ref<PromoBundleHomeBillboardEntry> promoBundleHomeBillboardEntry;
  Ref<PromoBundlePurchasePanel> promoBundlePurchasePanel;
};
