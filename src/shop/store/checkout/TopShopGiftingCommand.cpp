#include "shop/store/checkout/TopShopGiftingCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/transport/Send.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "social/friends/FindPlayerCommand.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

Ref<TopShopGiftingCommand> TopShopGiftingCommand::Create(BaseCommand* parent,
                                                         const std::shared_ptr<TopShopData>& shopData,
                                                         TopShopMainPanel* mainPanel, TopShopMyOffersPanel* offersPanel,
                                                         TopShopDetailCardPanel* cardPanel,
                                                         NoClickPanel* noClickPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  command->mainPanel = mainPanel;
  command->offersPanel = offersPanel;
  command->cardPanel = cardPanel;
  command->noClickPanel = noClickPanel;
  return command;
}

Routine TopShopGiftingCommand::RunInternal() {
  gift = shopData->Chosen();
  if (!TopShopLogic::IsLevelUpItem(*shopData->selectedItem) && !co_await CanPay()) co_return;
  cardPanel->ShowGiftForm();
  co_await FitToRecipient();  // a recipient may already be chosen
  const Ref<TopShopItemCardEntry> card = cardPanel->currentEntry;
  const auto form = card->giftEntry;
  while (result == Result::Failure) {
    cardPanel->DropClicks();  // one press, one gift
    const auto clicked = co_await cardPanel->NextClick();
    if (clicked == card->getItemButton->gameObject) {
      if (co_await SendGift()) result = Result::Gifted;
    } else if (clicked == form->chooseFriendButton->gameObject || clicked == form->findPlayerButton->gameObject) {
      co_await FindRecipient(clicked == form->chooseFriendButton->gameObject);
      co_await FitToRecipient();
    } else if (clicked == form->cancelButton->gameObject) {
      form->ClearRecipient();
      co_await FitToRecipient();
    } else if (card->IsWayOut(clicked)) {
      result = Result::Back;
    }
  }
}

RoutineOf<bool> TopShopGiftingCommand::CanPay() {
  return CheckoutSteps::CheckBalance(Ref<BaseCommand>(this), gift, CheckoutAisle::Gift);
}

Routine TopShopGiftingCommand::FindRecipient(bool amongFriends) {
  const Covered store{mainPanel, offersPanel, noClickPanel, cardPanel};
  co_await FindPlayerCommand::Create(this, cardPanel->currentEntry->giftEntry, amongFriends)->RunAndWait();
}

// The price of a level-up depends on the recipient. A recipient for whom the store has no offer is removed.
Routine TopShopGiftingCommand::FitToRecipient() {
  if (!TopShopLogic::IsLevelUpItem(*shopData->selectedItem)) co_return;
  const auto form = cardPanel->currentEntry->giftEntry;
  gift = shopData->Chosen();
  cardPanel->currentEntry->ShowPrice(gift);
  if (form->playerName.empty()) co_return;
  const Guid group = shopData->selectedItem->itemGroupGuid.value_or(Guid());
  const auto request = New<GetItemGroupItemByUserLevelRequest>(group, form->playerName);
  if (!co_await Send(this, request, {.showProgress = false})) co_return form->ClearRecipient();
  gift = ShopOption::Of(*shopData->purchaseItem, &*request->response);
  cardPanel->currentEntry->ShowPrice(gift);
}

RoutineOf<bool> TopShopGiftingCommand::SendGift() {
  const auto form = cardPanel->currentEntry->giftEntry;
  form->ClearAlert();
  if (form->playerName.empty()) {
    form->NameAlert(StringTable::GetExpandedString("TopShop.Gifting.NoPlayer"));
    co_return false;
  }
  if (!co_await CanPay()) co_return false;

  const auto request = New<GiftItemRequest>(gift.id, form->playerName);
  request->groupKey = gift.groupKey;
  request->quantity = shopData->purchaseAmount;
  request->message = form->Message();
  request->returnRecommendations = shopData->showRecommendation;
  const std::int32_t price = gift.PriceIn(CheckoutAisle::Gift) * request->quantity;
  if (!co_await CheckoutSteps::SendOrder(Ref<BaseCommand>(this), request, "webrequest.gifting",
                                         shopData->selectedItem->name,
                                         Spending::HasPaid(gift.LeastPriceIn(CheckoutAisle::Gift)), {price})) {
    co_return false;
  }
  cardPanel->Hide(true);  // permanently
  const Covered store{mainPanel, offersPanel};
  co_await Call(TopShopReceiptCommand::CreateForGift(this, shopData, request));
  co_return true;
}
