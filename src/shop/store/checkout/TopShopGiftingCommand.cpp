#include "shop/store/checkout/TopShopGiftingCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetItemGroupItemByUserLevelRequest.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/browse/TopShopMainPanel.h"
#include "shop/store/card/TopShopDetailCardPanel.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "shop/store/checkout/choices/TopShopCheckoutGiftEntry.h"
#include "shop/store/offers/TopShopMyOffersPanel.h"
#include "social/friends/FindPlayerCommand.h"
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
  if (!TopShopLogic::CanAffordItem(*shopData->purchaseItem)) co_return;
  cardPanel->ShowGiftForm();
  const Ref<TopShopItemCardEntry> card = cardPanel->currentEntry;
  const auto form = card->giftEntry;
  while (result == Result::Failure) {
    cardPanel->DropClicks();  // one press, one gift
    const auto clicked = co_await cardPanel->NextClick();
    if (clicked == card->getItemButton->gameObject) {
      if (co_await SendGift()) result = Result::Gifted;
    } else if (clicked == form->chooseFriendButton->gameObject || clicked == form->findPlayerButton->gameObject) {
      co_await FindRecipient(clicked == form->chooseFriendButton->gameObject);
    } else if (clicked == form->cancelButton->gameObject) {
      form->ClearRecipient();
    } else if (card->IsWayOut(clicked)) {
      result = Result::Back;
    }
  }
}

Routine TopShopGiftingCommand::FindRecipient(bool amongFriends) {
  const auto hideStore = [this](bool hide) {
    noClickPanel->Hide(hide);
    cardPanel->Hide(hide);
    CheckoutSteps::HideStore(mainPanel, offersPanel, hide);
  };
  hideStore(true);
  co_await FindPlayerCommand::Create(this, cardPanel->currentEntry->giftEntry, amongFriends)->RunAndWait();
  hideStore(false);
}

RoutineOf<bool> TopShopGiftingCommand::SendGift() {
  const auto form = cardPanel->currentEntry->giftEntry;
  form->ClearAlert();
  if (form->playerName.empty()) {
    form->NameAlert(StringTable::GetExpandedString("TopShop.Gifting.NoPlayer"));
    co_return false;
  }

  const auto item = shopData->purchaseItem->item;
  const auto gift = New<GiftItemRequest>(shopData->PurchaseId(), form->playerName);
  gift->groupKey = shopData->GroupKey();
  gift->quantity = shopData->purchaseAmount;
  gift->message = form->Message();
  gift->returnRecommendations = shopData->showRecommendation;
  if (TopShopLogic::IsLevelUpItem(*item) && !co_await FitToRecipientsLevel(gift)) co_return false;
  if (!co_await CheckoutSteps::SendOrder(Ref<BaseCommand>(this), gift, "webrequest.gifting", item->name))
    co_return false;
  co_await ShowReceipt(gift);
  co_return true;
}

RoutineOf<bool> TopShopGiftingCommand::FitToRecipientsLevel(Ref<GiftItemRequest> gift) {
  const Guid group = shopData->purchaseItem->item->itemGroupGuid.value_or(Guid());
  const auto request = New<GetItemGroupItemByUserLevelRequest>(group, gift->recipient);
  const auto runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  co_await Call(runner);
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return false;
  gift->groupKey = request->response->itemGroupKey;
  co_return true;
}

Routine TopShopGiftingCommand::ShowReceipt(Ref<GiftItemRequest> gift) {
  CheckoutSteps::HideStore(mainPanel, offersPanel, true);
  cardPanel->Hide(true);
  co_await Call(TopShopReceiptCommand::CreateForGift(this, shopData, gift));
  CheckoutSteps::HideStore(mainPanel, offersPanel, false);
}
