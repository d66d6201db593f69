#include "shop/equipment/EquipmentTest.h"

#include "net/api/catalogue/GetItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"

Guid EquipmentTest::IdOf(const std::string& gameObjectId) {
  const auto request = New<GetItemRequest>(gameObjectId);
  Send(request);
  return request->response->item->id;
}

void EquipmentTest::Buy(const std::string& gameObjectId) {
  const auto request = New<PurchaseItemRequest>(gameObjectId);
  Send(request);
  ASSERT_EQ(request->state, Request::State::Ok) << request->apiErrorMessage;
  const auto inventory = New<GetInventoryRequest>();
  Send(inventory);
  PlayerLogic::UpdatePlayerInventory(*inventory->response);
}

void EquipmentTest::Rent(const std::string& gameObjectId) {
  const auto request = New<RentItemRequest>(IdOf(gameObjectId), ItemRentalDuration::Day1);
  Send(request);
  ASSERT_EQ(request->state, Request::State::Ok) << request->apiErrorMessage;
}

void EquipmentTest::RentForCoins(const std::string& gameObjectId) {
  const auto request = New<RentItemRequest>(IdOf(gameObjectId), ItemRentalDuration::Day7);
  request->currency = ItemCurrency::Coins;
  Send(request);
  ASSERT_EQ(request->state, Request::State::Ok) << request->apiErrorMessage;
}
