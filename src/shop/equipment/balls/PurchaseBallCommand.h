#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "shop/equipment/balls/BallPurchaseNotification.h"

class InGameOffer;
class PurchaseBallPanel;
struct EquipmentDef;
struct FeaturePurchase;
struct ItemWrapper;

// Offers more balls in the middle of a game.
class PurchaseBallCommand final : public TypedBaseCommand<PurchaseBallCommand> {
 public:
  using BallPurchaseNotification = ::BallPurchaseNotification;

  static Ref<PurchaseBallCommand> Create(BaseCommand* parent, BallPurchaseNotification notification,
                                         PurchaseBallPanel* panel);
  void SetVisible(bool isVisible);

  // What is sold in the place of that definition today: itself, or the last of its replacements. None when one of them
  // is unknown, or when they form a circle.
  static std::shared_ptr<const EquipmentDef> FindReplacementEquipmentDef(const std::string& id);

  // What is bought
  BallPurchaseNotification notificationType = BallPurchaseNotification::None;
  std::optional<RefillableItem> ballSetItem;
  std::shared_ptr<ItemWrapper> itemWrapper;  // in its place
  std::string replacementPurchaseId;         // of the definition

 private:
  Routine RunInternal() override;
  RoutineOf<bool> FetchOffer(std::string ballSetId);
  bool OpenOffer(bool isReplacement);
  FeaturePurchase PurchaseBallSetInGame() const;
  FeaturePurchase BallsOnOffer() const;

  Weak<PurchaseBallPanel> purchaseBallPanel;
  Ref<InGameOffer> offer;
};
