#pragma once
#include <functional>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "shop/promotions/ActiveDepositPromoData.h"

class TopHomeMenuBillboard;

// Shows the active deposit promotion of a location as a card that opens the purchase flow. When a promotion expires,
// the next one follows. Ends if there is none.
class PromosMenuBillboardCommand final : public TypedBaseCommand<PromosMenuBillboardCommand> {
 public:
  using Location = ActiveDepositPromoData::Location;

  // The card fills `anchor`, or its cell there.
  static Ref<PromosMenuBillboardCommand> Create(BaseCommand* parent, GameObject* anchor,
                                                Location displayLocation = Location::MainMenu,
                                                const std::string& gameObjectName = "BillboardObject");

  Event<void()> OnUIAdded;
  std::function<void(const DeepLinkPtr&)> onButtonPush;

 private:
  Routine RunInternal() override;
  Ref<TopHomeMenuBillboard> AddCard(const ActiveDepositPromoData& promotion);

  Weak<GameObject> anchor;
  Location displayLocation = Location::MainMenu;
  std::string gameObjectName;
};
