/*
 * Takes a rental from the first checks to the receipt. RunInternal() refuses items that can't be
 * rented or that lie beyond the player's tier or level, then checks the balance, and only then
 * calls Rent() to send the order. The outcome is left in result, which stays Failed unless the
 * order goes through.
 */
#include "shop/store/checkout/TopShopRentingCommand.h"

#include "net/api/inventory/RentItemRequest.h"
#include "net/transport/ReloadPlayer.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/checkout/CheckoutSteps.h"
#include "ui/NoClickPanel.h"

Ref<TopShopRentingCommand> TopShopRentingCommand::Create(BaseCommand* parent,
                                                         const std::shared_ptr<TopShopData>& shopData,
                                                         NoClickPanel* noClickPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->shopData = shopData;
  command->noClickPanel = noClickPanel;
  return command;
}

Routine TopShopRentingCommand::RunInternal() {
  const auto item = shopData->selectedItem;
  if (!item->isRentable) {
    co_await CheckoutSteps::Refuse(Ref<BaseCommand>(this), "error.rentItem");
  } else if (!TopShopLogic::ItemWithinTierAndLevelLimits(*item)) {
    co_await CheckoutSteps::Refuse(Ref<BaseCommand>(this), "error.rentTierItem");
  } else if (co_await CheckoutSteps::CheckBalance(Ref<BaseCommand>(this), shopData->Chosen(), CheckoutAisle::Rent)) {
    co_await Rent();
  }
}

Routine TopShopRentingCommand::Rent() {
  const Ref<BaseCommand> flow(this);
  const auto item = shopData->selectedItem;
  // Duration and currency depend on the same test and must change together: coins pay for seven
  // days, credits for one.
  const auto duration = item->IsCoinItem() ? ItemRentalDuration::Day7 : ItemRentalDuration::Day1;
  const auto request = New<RentItemRequest>(shopData->Chosen().id, duration);
  request->currency = item->IsCoinItem() ? ItemCurrency::Coins : ItemCurrency::Credits;
  request->returnRecommendations = shopData->showRecommendation;
  const std::int32_t price = shopData->Chosen().PriceIn(CheckoutAisle::Rent);
  // The price and currency given here must match those of the request. If the order fails, the
  // function ends with result still Failed.
  if (!co_await CheckoutSteps::SendOrder(flow, request, "webrequest.renting", item->name,
                                         Spending::HasRented(shopData->Chosen().item), {price, request->currency})) {
    co_return;
  }

  result = Result::Success;
  // Reloads the bag before the receipt opens, so that the receipt's steps start from the player
  // data after the rental.
  co_await LoadPlayer(flow, PlayerPart::Bag);
  const auto receipt = TopShopReceiptCommand::CreateForRental(this, shopData, duration);
  co_await CheckoutSteps::ShowReceipt(flow, receipt, noClickPanel);
  // Read only after the receipt has closed, since its result is not final before that. Other
  // receipt results leave this one at Success.
  if (receipt->result == TopShopReceiptCommand::Result::Recommendation) result = Result::Recommend;
}
