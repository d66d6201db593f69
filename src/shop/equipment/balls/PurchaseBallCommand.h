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

  // Follows the replacements of a definition and returns the last one, or null if a replacement is unknown or they form
  // a cycle.
  static std::shared_ptr<const EquipmentDef> FindReplacementEquipmentDef(const std::string& id);

  // The purchase
  BallPurchaseNotification notificationType = BallPurchaseNotification::None;
  std::optional<RefillableItem> ballSetItem;
  std::shared_ptr<ItemWrapper> itemWrapper;  // used if `ballSetItem` is empty
  std::string replacementPurchaseId;         // definition id of the balls

 private:
  Routine RunInternal() override;
  RoutineOf<bool> FetchOffer(std::string ballSetId);
  bool OpenOffer(bool isReplacement);
  FeaturePurchase PurchaseBallSetInGame() const;
  FeaturePurchase BallsOnOffer() const;

  Weak<PurchaseBallPanel> purchaseBallPanel;
  Ref<InGameOffer> offer;
};
