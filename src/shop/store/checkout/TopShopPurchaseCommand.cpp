#include "shop/store/checkout/TopShopPurchaseCommand.h"

#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/data/Text.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/events/PlayerEvents.h"
#include "net/transport/ReloadPlayer.h"
#include "net/transport/Unanswered.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/packs/BoughtPacks.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "state/player/BalanceMark.h"
#include "ui/Covered.h"
#include "ui/NoClickPanel.h"

Ref<TopShopPurchaseCommand> TopShopPurchaseCommand::Create(BaseCommand* parent,
                                                           const std::shared_ptr<TopShopData>& shopData,
                                                           NoClickPanel* noClickPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  command->noClickPanel = noClickPanel;
  return command;
}

Routine TopShopPurchaseCommand::RunInternal() {
  const auto item = shopData->selectedItem;
  const bool isGear = item->itemType == ItemType::Gear, isPack = TopShopLogic::IsApparelPack(*item);
  packs = gameObject->Add<BoughtPacks>();
  if (isGear) {
    RavorerRequestHandler::Instance().onEventReceived.Add(this, &TopShopPurchaseCommand::OnRavorerEventReceived);
  }
  if (!co_await CheckoutSteps::CheckBalance(Ref<BaseCommand>(this), shopData->Chosen(), CheckoutAisle::Purchase)) {
    co_return;
  }
  if (!TopShopLogic::ItemWithinTierAndLevelLimits(*item)) {
    co_await CheckoutSteps::Refuse(Ref<BaseCommand>(this), "error.rentPurchaseItem");
    co_return;
  }
  if (!co_await Buy()) co_return;

  if (isPack) {
    co_await OpenPacks();
    co_await LoadPlayer(Ref<BaseCommand>(this), PlayerPart::Profile);
    co_return;
  }
  result = Result::Success;
  co_await ShowReceipt();
}

RoutineOf<bool> TopShopPurchaseCommand::Buy() {
  const auto item = shopData->selectedItem;
  const ShopOption chosen = shopData->Chosen();
  const std::int32_t price = chosen.PriceIn(CheckoutAisle::Purchase);
  const auto balance = BalanceMark::Now();
  const auto order = shopData->ItemToPurchase();
  if (!co_await CheckoutSteps::SendOrder(
          Ref<BaseCommand>(this), order, "PurchaseItem", item->name,
          Spending::HasBought(chosen.item, chosen.LeastPriceIn(CheckoutAisle::Purchase)))) {
    co_return false;
  }
  // A pack reveals its contents when opened, so the profile is loaded later. After a lost reply the profile is already
  // up to date.
  const bool isProfileKnown = TopShopLogic::IsApparelPack(*item) || IsUnanswered(*order);
  const unsigned profile = isProfileKnown ? 0 : PlayerPart::Profile;
  co_await LoadPlayer(Ref<BaseCommand>(this), profile | PlayerPart::Owned | PlayerPart::Rented);
  TopShopLogic::AddItemToInventory(*item, chosen.id);
  TopShopLogic::UpdatePlayerBalance(chosen, price, balance);
  co_return true;
}

Routine TopShopPurchaseCommand::ShowReceipt() {
  if (!EquipmentDefRepository::Find(shopData->Chosen().item->gameObjectId)) co_return;
  const auto receipt = TopShopReceiptCommand::Create(this, shopData);
  co_await CheckoutSteps::ShowReceipt(Ref<BaseCommand>(this), receipt, noClickPanel);
  if (receipt->result == TopShopReceiptCommand::Result::Recommendation) result = Result::Recommendation;
}

void TopShopPurchaseCommand::OnRavorerEventReceived(const BaseEvent& event) {
  const auto* pieces = event.As<GearItemPurchaseEvent>();
  const auto* soldPacks = event.As<GearPurchaseEvent>();
  if (!pieces && !soldPacks) return;
  ErrorTrackingManager::LeaveEventBreadcrumb("TopShopPurchaseCommand.OnRavorerEventReceived", event);
  RavorerRequestHandler::Instance().onEventReceived.Remove(this, &TopShopPurchaseCommand::OnRavorerEventReceived);
  if (pieces) {
    OnPiecesArrived(*pieces);
  } else {
    packs->Take(*soldPacks, shopData->selectedItem.get());
  }
}

void TopShopPurchaseCommand::OnPiecesArrived(const GearItemPurchaseEvent& event) {
  std::vector<std::string> names;
  for (const auto& piece : event.gearItems) names.push_back(ReplaceAll(GearLogic::GearName(piece.gearCode), " ", "_"));
  if (names.empty()) return;
  EventLogic::LogApparelEvent("ZazUrazPurchase", "Aesthetic", Join(names, ","), shopData->selectedItem->price);
}

Routine TopShopPurchaseCommand::OpenPacks() {
  const auto progress = MultiLoader::Create(this);
  progress->SetMessage(StringTable::GetFormattedString("PurchaseItem", shopData->selectedItem->name));
  progress->Show();
  co_await packs->Await();
  progress->Destroy();

  const Covered below{packs->AreThere() ? noClickPanel : nullptr};
  co_await packs->Open();
}
