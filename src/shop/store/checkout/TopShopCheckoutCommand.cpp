#include "shop/store/checkout/TopShopCheckoutCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "services/RateAppLogic.h"
#include "shop/catalogue/ItemList.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "shop/store/checkout/TopShopGiftingCommand.h"
#include "shop/store/checkout/TopShopPurchaseCommand.h"
#include "shop/store/checkout/TopShopPurchaseLimitedItemCommand.h"
#include "shop/store/checkout/TopShopRentingCommand.h"
#include "shop/store/checkout/choices/CheckOutItemEntries.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

Ref<TopShopCheckoutCommand> TopShopCheckoutCommand::Create(BaseCommand* parent,
                                                           const std::shared_ptr<TopShopData>& shopData,
                                                           TopShopDetailCardPanel* cardPanel,
                                                           TopShopMainPanel* mainPanel, NoClickPanel* noClickPanel,
                                                           TopShopMyOffersPanel* offersPanel, CheckoutAisle aisle) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  command->cardPanel = cardPanel;
  command->mainPanel = mainPanel;
  command->noClickPanel = noClickPanel;
  command->offersPanel = offersPanel;
  command->aisle = aisle;
  return command;
}

Routine TopShopCheckoutCommand::RunInternal() {
  cardPanel->MoveArrowsOffScreen();
  SetUpAisle();

  for (;;) {
    const auto clicked = co_await cardPanel->NextClick();
    if (!clicked) continue;
    if (cardPanel->currentEntry->IsWayOut(clicked)) co_return;
    if (clicked != cardPanel->currentEntry->getItemButton->gameObject) {
      ApplyChoice(*clicked);
      continue;
    }
    const Result outcome = co_await Proceed();
    PollGameServerEventsCommand::PollEventsImmediately();
    cardPanel->DropClicks();  // one press, one order
    if (outcome != Result::Back) result = outcome;
    if (outcome != Result::Back && outcome != Result::PurchasedLimitedApparel) co_return;
    cardPanel->Hide(false);
  }
}

void TopShopCheckoutCommand::SuccessfulPurchase() {
  RateAppLogic::SetRateAppTrigger();
  result = Result::Purchased;
  Exit();
}

void TopShopCheckoutCommand::OnExit() { cardPanel->SetForDetails(); }

void TopShopCheckoutCommand::SetUpAisle() {
  if (aisle == CheckoutAisle::Rent) return cardPanel->SetForRenting();
  if (aisle == CheckoutAisle::Gift) {
    cardPanel->SetForGifting();
  } else {
    cardPanel->SetForCheckout();
  }
  TopShopQuantityAmountEntry* selector = cardPanel->checkoutEntry->QuantitySelector();
  shopData->purchaseAmount = selector ? selector->SelectedQuantity() : 1;
  if (selector) selector->OnQuantityChanged.Add(this, &TopShopCheckoutCommand::OnQuantityChanged);
}

void TopShopCheckoutCommand::OnQuantityChanged(std::int32_t quantity) {
  shopData->purchaseAmount = quantity;
  cardPanel->currentEntry->QuantityChanged(quantity);
}

void TopShopCheckoutCommand::ApplyChoice(const GameObject& clicked) {
  if (const auto* icon = FindChosen<TopShopSmallIconEntry>(clicked)) {
    if (!icon->groupItem || shopData->IsChosenColor(*icon->groupItem)) return;
    shopData->ChooseColor(*icon->groupItem);
    cardPanel->SetSelection(*icon);
  } else if (const auto* pack = FindChosen<TopShopQuantityEntry>(clicked)) {
    shopData->Choose(pack->groupItem);
    cardPanel->currentEntry->RefreshItem();
  } else {
    cardPanel->ApplyLoftOrVariation(clicked);
  }
}

RoutineOf<TopShopCheckoutCommand::Result> TopShopCheckoutCommand::Proceed() {
  if (aisle == CheckoutAisle::Rent) return Rent();
  if (aisle == CheckoutAisle::Gift) return Gift();
  return shopData->selectedItem->isLimitedApparelItem ? PurchaseLimitedApparel() : Purchase();
}

RoutineOf<TopShopCheckoutCommand::Result> TopShopCheckoutCommand::Purchase() {
  cardPanel->Hide(true);
  const Covered store{mainPanel, offersPanel};
  const auto purchase = co_await Call(TopShopPurchaseCommand::Create(this, shopData, noClickPanel));
  if (purchase->result == TopShopPurchaseCommand::Result::Back) co_return Result::Back;
  if (purchase->result == TopShopPurchaseCommand::Result::Recommendation) co_return Result::Recommendation;
  RateAppLogic::SetRateAppTrigger();
  co_return Result::Purchased;
}

RoutineOf<TopShopCheckoutCommand::Result> TopShopCheckoutCommand::Rent() {
  cardPanel->Hide(true);
  const Covered store{mainPanel, offersPanel};
  const auto rental = co_await Call(TopShopRentingCommand::Create(this, shopData, noClickPanel));
  co_return rental->result == TopShopRentingCommand::Result::Failed ? Result::Back : Result::Rented;
}

RoutineOf<TopShopCheckoutCommand::Result> TopShopCheckoutCommand::Gift() {
  const auto gift =
      co_await Call(TopShopGiftingCommand::Create(this, shopData, mainPanel, offersPanel, cardPanel, noClickPanel));
  if (gift->result == TopShopGiftingCommand::Result::Gifted) co_return Result::Gifted;
  if (gift->result == TopShopGiftingCommand::Result::Back) SetUpAisle();
  co_return Result::Back;
}

RoutineOf<TopShopCheckoutCommand::Result> TopShopCheckoutCommand::PurchaseLimitedApparel() {
  cardPanel->currentEntry->ShowGetItemButton(false);
  const bool isBought = co_await OrderLimitedApparel();
  if (isBought) {
    co_await CelebrateApparel();
    co_await Call(GearProgressCommand::Create(this));
    co_await ReloadLimitedApparel();
    cardPanel->RefreshLimitedItem();
  }
  cardPanel->currentEntry->ShowGetItemButton(true);
  co_return isBought ? Result::PurchasedLimitedApparel : Result::Back;
}

RoutineOf<bool> TopShopCheckoutCommand::OrderLimitedApparel() {
  const Covered store{mainPanel, offersPanel};
  const auto purchase = co_await Call(TopShopPurchaseLimitedItemCommand::Create(this, shopData));
  co_return purchase->result == TopShopPurchaseLimitedItemCommand::Result::Purchased;
}

Routine TopShopCheckoutCommand::CelebrateApparel() {
  auto* apparel = cardPanel->checkoutEntry->checkoutItemEntry->gameObject->Find<TopShopApparelCheckOutEntry>();
  if (apparel && apparel->IncrementGearProgress(*shopData->selectedItem)) {
    cardPanel->AnimateMaxedApparelPurchase();
  }
  co_await cardPanel->AnimateApparelPurchase();
  co_await Seconds(TopShopDetailCardPanel::apparelPostPurchaseDelay);
}

Routine TopShopCheckoutCommand::ReloadLimitedApparel() {
  const auto request = New<GetAvailableShopGearRequest>();
  if (co_await Send(this, request, StringTable::GetString("webrequest.shopGear"))) {
    GearLogic::RefreshShopGear(*request->response);
    ZazUrazLogic::CacheItemList();
  }
  if (!*ZazUrazLogic::itemsList) co_return;
  const std::string path = shopData->selectedItem->pathName;
  for (const auto& item : (*ZazUrazLogic::itemsList)->items) {
    if (item->isLimitedApparelItem && item->pathName == path) shopData->SetItem(item);
  }
}
