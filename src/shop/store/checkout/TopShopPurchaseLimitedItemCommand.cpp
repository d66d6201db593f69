#include "shop/store/checkout/TopShopPurchaseLimitedItemCommand.h"

#include "engine/data/Text.h"
#include "net/api/equipment/PurchaseShopGearRequest.h"
#include "services/EventLogic.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/checkout/CheckoutSteps.h"

Ref<TopShopPurchaseLimitedItemCommand> TopShopPurchaseLimitedItemCommand::Create(
    BaseCommand* parent, const std::shared_ptr<TopShopData>& shopData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  return command;
}

Routine TopShopPurchaseLimitedItemCommand::RunInternal() {
  const auto item = shopData->selectedItem;
  if (!co_await CheckoutSteps::CheckBalance(Ref<BaseCommand>(this), shopData->Chosen(), CheckoutAisle::Purchase)) {
    co_return;
  }
  const auto request = New<PurchaseShopGearRequest>();
  request->gearCode = item->pathName;
  if (!co_await CheckoutSteps::SendOrder(Ref<BaseCommand>(this), request, "webrequest.purchaseShopGear", item->name, {},
                                         {.amount = item->price})) {
    co_return;
  }
  result = Result::Purchased;
  EventLogic::LogApparelEvent("ZazUrazPurchase", "Sponsor", ReplaceAll(item->name, " ", "_"), item->RetailPrice());
  GearLogic::HandleShopGearPurchase(*request->response);
}
