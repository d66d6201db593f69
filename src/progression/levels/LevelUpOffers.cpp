/*
 * Turns level and tier notices into flat lists of offers, and accepted offers into orders. The
 * lists hold only ids and modes; the catalogue records are filled in later by whoever shows them.
 * The order functions only describe a purchase: the request, its price, a check whether it was
 * carried out and what to do once it is paid.
 */
#include "progression/levels/LevelUpOffers.h"

#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "shop/catalogue/ItemWrapper.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/catalogue/purchase/FeaturePurchase.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/player/PlayerLogic.h"

namespace LevelUpOffers {
bool ItemAvaliableOnMobile(const std::string& id) {
  const auto definition = EquipmentDefRepository::Find(id);
  // An id without an equipment definition can't be shown and is left out.
  if (!definition) return false;
  const std::string type = ToLower(definition->zazUrazData.objectType);
  // The type is compared in lower case, but "SPEED" must match exactly: a snack is dropped only if
  // its id contains it in capitals.
  return type != "bag" && type != "avatar" && !(type == "snack" && id.find("SPEED") != id.npos);
}

bool HasRentalItem(const std::vector<ItemDef>& list) {
  return std::ranges::count(list, DisplayMode::Rental, &ItemDef::mode) > 0;
}

static bool HasItemInDisplayList(const std::string& id, DisplayMode mode, const std::vector<ItemDef>& list) {
  // Compares the mode too, so an id that is both unlocked and featured is listed twice, once for
  // each mode.
  return std::ranges::any_of(list, [&](const ItemDef& listed) { return listed.id == id && listed.mode == mode; });
}

static void Append(const std::vector<NewLevelMessage::Item>& items, DisplayMode mode, std::vector<ItemDef>& list) {
  for (const auto& [id] : items) {
    if (ItemAvaliableOnMobile(id) && !HasItemInDisplayList(id, mode, list)) list.push_back({id, mode});
  }
}

std::vector<ItemDef> BuildLevelItemList(const NewLevelMessage& message) {
  std::vector<ItemDef> list;
  if (!message.levelData) return list;
  const NewLevelMessage::LevelDef& level = message.levelData->level;
  Append(level.unlocks, DisplayMode::Unlock, list);
  Append(level.featured, DisplayMode::Feature, list);
  Append(level.rentals, DisplayMode::Rental, list);
  // Coin gear shares the mode of the free rentals, so an id in both lists appears once. The
  // record's `IsCoinItem` tells them apart later.
  Append(level.coingear, DisplayMode::Rental, list);
  return list;
}

std::vector<ItemDef> BuildTierItemList(const NewTierMessage& message) {
  std::vector<ItemDef> list;
  if (message.tierData) Append(message.tierData->tier.unlocks, DisplayMode::Tier, list);
  return list;
}

FeaturePurchase RentLevelUpItem(const ItemWrapper& wanted) {
  const auto request = New<RentItemRequest>(wanted.item->id, ItemRentalDuration::Hour2);
  request->promoType = ItemRentalPromoType::Rental;
  return {.request = request,
          .whenShort = FeaturePurchase::WhenShort::SendsAnyway,
          .subtracts = false,
          .wasCarriedOut = Spending::HasRented(wanted.item),
          .onPaid = PlayerLogic::PlayerUpdate};
}

static FeaturePurchase RentForCoins(const std::shared_ptr<Item>& item) {
  const auto request = New<RentItemRequest>(item->id, ItemRentalDuration::Day7);
  request->currency = ItemCurrency::Coins;
  return {.request = request,
          .progressText = StringTable::GetFormattedString("webrequest.renting", item->name),
          .price = item->coins,
          .currency = ItemCurrency::Coins,
          .wasCarriedOut = Spending::HasRented(item)};
}

FeaturePurchase PurchaseLevelUpItem(const ItemWrapper& wanted) {
  const auto item = wanted.item;
  // Coin items are never bought here, but rented for seven days at their coin price.
  if (item->IsCoinItem()) return RentForCoins(item);
  // Worked out once, so that the order, the displayed price and the later check use the same
  // amount.
  const std::int32_t price = ShopOption::Of(wanted, nullptr).PriceIn(CheckoutAisle::Purchase);
  return {.request = OrderToKeep(wanted, price),
          .price = price,
          .wasCarriedOut = Spending::HasBought(item, price),
          .onPaid = [item] {
            PurchaseFlowLogic::EndRental(PurchaseFlowLogic::FindPlayersClub(*item));
            PlayerLogic::AddOwnedItem(item->id);
          }};
}
}  // namespace LevelUpOffers
