#pragma once
#include <functional>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "shop/promotions/ActiveDepositPromoData.h"

class TopHomeMenuBillboard;

// The card of the deposit promotion that is on at one place. It leads to where credits are bought. When its time is
// over the next one follows, and without one the command ends.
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
