#include "shop/store/checkout/TopShopReceiptCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "shop/equipment/EquipmentItem.h"
#include "shop/equipment/inventory/AutoEquipCommand.h"
#include "shop/promotions/spender/TieredSpenderWidgets.h"
#include "shop/store/TopShopData.h"
#include "shop/store/card/ItemEntry.h"
#include "shop/store/checkout/TopShopReceiptEntry.h"
#include "shop/store/offers/TopShopRecommendationPanel.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/OwnPanel.h"
#include "ui/sound/SoundLogic.h"

Ref<TopShopReceiptCommand> TopShopReceiptCommand::Create(BaseCommand* parent,
                                                         const std::shared_ptr<TopShopData>& shopData) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  return command;
}

Ref<TopShopReceiptCommand> TopShopReceiptCommand::CreateForRental(BaseCommand* parent,
                                                                  const std::shared_ptr<TopShopData>& shopData,
                                                                  ItemRentalDuration duration) {
  const auto command = Create(parent, shopData);
  command->rentDuration = duration;
  return command;
}

Ref<TopShopReceiptCommand> TopShopReceiptCommand::CreateForGift(BaseCommand* parent,
                                                                const std::shared_ptr<TopShopData>& shopData,
                                                                const Ref<GiftItemRequest>& gift) {
  const auto command = Create(parent, shopData);
  command->giftRequest = gift;
  return command;
}

Routine TopShopReceiptCommand::RunInternal() {
  CreatePanel();
  const auto clicks = recommendationPanel->CreateClickListener();
  while (result == Result::Back) {
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == recommendationPanel->receipt->editEquipmentButton->gameObject) {
      co_await Equip();
      clicks->PopAll();
    } else if (const auto* recommended = clicked ? clicked->Find<ItemEntry>() : nullptr) {
      shopData->recommendedItem = recommended->currentItem;
      result = Result::Recommendation;
    } else {
      co_return;
    }
  }
}

void TopShopReceiptCommand::CreatePanel() {
  recommendationPanel = OwnPanel(this, CreateTopShopRecommendationPanel());
  if (giftRequest) {
    recommendationPanel->InitGiftReceipt(shopData, *giftRequest);
  } else if (rentDuration) {
    recommendationPanel->InitRentReceipt(shopData, *rentDuration);
  } else {
    recommendationPanel->Init(shopData);
  }
  SoundLogic::PlayGUIAudioEvent("coinsAward");

  const bool countsAsSpending = giftRequest || shopData->selectedItem->price != 0;
  if (!countsAsSpending || !SessionLogic::HasRunningTieredSpenderEvent()) return;
  const auto congratulation = TieredSpenderCongratulationWidgetCommand::Create(this, shopData->selectedItem.get());
  congratulation->anchor = recommendationPanel->receipt->tieredSpenderLocator;
  congratulation->Run();
}

template <class Owned>
static void RestoreEquippedMarks(std::vector<Owned>& now, const std::vector<Owned>& before) {
  for (const Owned& earlier : before) {
    const auto same = std::ranges::find(now, earlier.id, &Owned::id);
    if (same != now.end()) same->isEquipped = earlier.isEquipped;
  }
}

Routine TopShopReceiptCommand::Equip() {
  const auto player = PlayerLogic::CurrentPlayer();
  const auto clubsBefore = player->clubItems;
  const auto ballsBefore = player->ballSetItems;
  const std::shared_ptr<const Item> item = shopData->Chosen().item;
  PlayerLogic::EquipItem(*item);
  const auto equipping = co_await Call(AutoEquipCommand::Create(this, item));
  if (equipping->result == AutoEquipCommand::Result::ItemEquipped) {
    recommendationPanel->SetButtonToEquipped(equipping->replaced);
    co_return;
  }
  RestoreEquippedMarks(player->clubItems, clubsBefore);
  RestoreEquippedMarks(player->ballSetItems, ballsBefore);
  if (equipping->result == AutoEquipCommand::Result::Init) co_return;
  if (equipping->result == AutoEquipCommand::Result::NoPlace) {
    using StringTable::GetString;
    co_await Call(ErrorDialogCommand::Create(this, GetString("Checkout.NoPlace"), GetString("Checkout.NoPlace.Message"),
                                             GetString("continueTxt")));
  }
  result = Result::Equipment;
}
