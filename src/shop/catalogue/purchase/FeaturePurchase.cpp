/*
 * Prepares purchase requests and the terms on which the purchase flow carries them out. The
 * functions for a running round build a request, mark it as made in a game and wrap it through
 * Pay, which sets the terms they share. OrderToKeep returns a bare request for use outside a
 * round. Nothing is sent here; the caller hands the result on.
 */
#include "shop/catalogue/purchase/FeaturePurchase.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RefillItemRequest.h"
#include "shop/catalogue/ItemWrapper.h"
#include "state/game/GameLogic.h"

namespace PurchaseInRound {
// A short balance makes these purchases fail without a reason, unlike the default, and a
// successful one refreshes the running round. Currency stays at the default, credits.
static FeaturePurchase Pay(Ref<Request> request, const std::string& name, std::int32_t price) {
  return {.request = std::move(request),
          .progressText = StringTable::GetFormattedString("PurchaseItem", name),
          .price = price,
          .whenShort = FeaturePurchase::WhenShort::Fails,
          .refreshesGame = true};
}

static Ref<PurchaseItemRequest> Order(const std::string& itemId, std::optional<std::string> groupKey) {
  const auto request = New<PurchaseItemRequest>(itemId);
  request->groupKey = std::move(groupKey);
  request->isInGame = true;
  // Read when the order is built, so build it in the round it is meant for.
  request->isInVelmoraGame = GameLogic::IsActiveVelMoraGame();
  return request;
}

FeaturePurchase Buy(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                    std::int32_t price) {
  return Pay(Order(itemId, std::move(groupKey)), name, price);
}
FeaturePurchase BuyAndEquip(const std::string& itemId, std::optional<std::string> groupKey, const std::string& name,
                            std::int32_t price) {
  const auto request = Order(itemId, std::move(groupKey));
  // Pay takes a reference to the same request, so the flag also holds for the returned purchase.
  request->autoEquip = true;
  return Pay(request, name, price);
}
FeaturePurchase Refill(const Guid& itemId, const std::string& groupKey, const std::string& name, std::int32_t price) {
  const auto request = New<RefillItemRequest>(itemId);
  request->isInGame = true;
  request->groupKey = groupKey;
  return Pay(request, name, price);
}
}  // namespace PurchaseInRound

Ref<PurchaseItemRequest> OrderToKeep(const ItemWrapper& wanted, std::optional<std::int32_t> price) {
  const auto request = New<PurchaseItemRequest>(ToText(wanted.item->id));
  request->autoEquip = false;
  request->isInGame = false;
  const auto& options = wanted.itemGroupItems;
  const auto option = std::ranges::find(options, price, &ItemGroupItem::price);
  // With options at 100 and 250, a price of 250 picks the second and 300 falls back to the first.
  // The check for an empty list must come before front(); without options the request has no group
  // key.
  if (!options.empty()) request->groupKey = (option == options.end() ? options.front() : *option).itemGroupKey;
  return request;
}
