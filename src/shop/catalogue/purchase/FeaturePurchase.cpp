#include "shop/catalogue/purchase/FeaturePurchase.h"

#include <algorithm>

#include "clubs/boards/CCHomeLeaderboardsAddPrizesCommand.h"
#include "clubs/passes/CCBuyPassesCommand.h"
#include "clubs/passes/CountryClubUsePassCommand.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "net/api/clubs/GiftCCLeaderboardCreditsRequest.h"
#include "net/api/inventory/GiftCCPassToClub.h"
#include "net/api/inventory/GiftItemRequest.h"
#include "net/api/inventory/PurchaseItemRequest.h"
#include "net/api/inventory/RefillItemRequest.h"
#include "net/api/inventory/RentItemRequest.h"
#include "net/transport/ClientSession.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "services/RateAppLogic.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/balls/PurchaseBallCommand.h"
#include "shop/equipment/balls/PurchaseBallEffectCommand.h"
#include "shop/equipment/rentals/RentalNoticeCommand.h"
#include "shop/gear/boosts/PurchaseSlowBoostCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

namespace {
using WhenShort = FeaturePurchase::WhenShort;

std::string BuyingText(const std::string& name) { return StringTable::GetFormattedString("PurchaseItem", name); }

// ---- In a round
FeaturePurchase InRound(Ref<Request> request, const std::string& name, std::int32_t price) {
  return {.request = std::move(request),
          .progressText = BuyingText(name),
          .price = price,
          .whenShort = WhenShort::Fails,
          .refreshesGame = true};
}

Ref<PurchaseItemRequest> BuyInRound(const std::string& itemId) {
  const auto request = New<PurchaseItemRequest>(itemId);
  request->isInGame = true;
  request->isInVelmoraGame = GameLogic::IsVelMoraGame();
  return request;
}

Ref<PurchaseItemRequest> BuyAndEquip(const std::string& itemId, std::optional<std::string> groupKey) {
  const auto request = BuyInRound(itemId);
  request->autoEquip = true;
  request->groupKey = std::move(groupKey);
  return request;
}

Ref<RefillItemRequest> Refill(const Guid& itemId, const std::string& groupKey) {
  const auto request = New<RefillItemRequest>(itemId);
  request->isInGame = true;
  request->groupKey = groupKey;
  return request;
}

FeaturePurchase BallsOnOffer(const PurchaseBallCommand& creator) {
  using Notice = PurchaseBallCommand::BallPurchaseNotification;
  const bool isNewSet =
      creator.notificationType == Notice::BallTakenOut || creator.notificationType == Notice::Purchase;
  if (const auto& offer = creator.ballSetItem) {
    Guid id;
    if (!ReadText(offer->parentItemId, id)) return {};
    return isNewSet ? InRound(BuyAndEquip(ToText(id), offer->groupKey), offer->groupKey, offer->price)
                    : InRound(Refill(id, offer->groupKey), offer->name, offer->price);
  }
  if (!isNewSet || !creator.itemWrapper || !creator.itemWrapper->item) return {};
  const Item& item = *creator.itemWrapper->item;
  return InRound(BuyAndEquip(creator.replacementPurchaseId, std::nullopt), item.name, item.price);
}

FeaturePurchase PurchaseBallSetInGame(PurchaseBallCommand& creator) {
  FeaturePurchase purchase = BallsOnOffer(creator);
  purchase.onPaid = RateAppLogic::SetRateAppTrigger;
  purchase.onGameRefreshed = [] {
    const auto& game = ClientSession::Instance().activeGameSession;
    if (const auto player = game ? game->ActivePlayer() : nullptr) player->onInventory.Raise();
  };
  return purchase;
}

FeaturePurchase PurchaseBallEffectInGame(PurchaseBallEffectCommand& creator) {
  const ItemGroupItem* effect = ZazUrazLogic::GetEffectSubset(creator.item.get(), creator.groupSetKeyId);
  if (!effect || !creator.item->item) {
    DebugUtils::LogWarning("Unable to find group item for : " + creator.groupSetKeyId);
    return {};
  }
  const std::string& name = creator.item->item->name;
  if (creator.refillPurchase) return InRound(Refill(effect->itemGuid, {}), name, effect->price);
  return InRound(BuyAndEquip(ZazUrazLogic::ballEffectItemId, effect->itemGroupKey), name, effect->price);
}

FeaturePurchase PurchaseSlowMeterInGame(PurchaseSlowBoostCommand& creator) {
  const auto& boost = creator.slowBoostDef;
  return boost ? InRound(BuyInRound(boost->id), boost->name, boost->zazUrazData.price) : FeaturePurchase();
}

// ---- For other players and the club
FeaturePurchase PassesForClub(const MPGiftingCommand::GiftingAction& gift) {
  return {.request = New<GiftCCPassToClub>(gift.groupItemId),
          .progressText = StringTable::GetString("gift.giftingpasses"),
          .price = gift.totalPrice};
}

FeaturePurchase PurchaseGiftForRemotePlayer(MPGiftingCommand& creator) {
  const auto& gift = creator.giftingAction;
  if (creator.mode == MPGiftingCommand::DisplayMode::Pass) return PassesForClub(gift);
  const auto request = New<GiftItemRequest>(gift.itemId, gift.userName);
  request->quantity = gift.quantity;
  if (!gift.groupItemId.empty()) request->groupKey = gift.groupItemId;
  return {.request = request, .progressText = StringTable::GetString("gift.giftingitem"), .price = gift.totalPrice};
}

FeaturePurchase PurchaseCCPassesForClub(CCBuyPassesCommand& creator) { return PassesForClub(creator.giftingAction); }

FeaturePurchase PurchaseCountryClubPassInGame(CountryClubUsePassCommand& creator) {
  FeaturePurchase purchase{.whenShort = WhenShort::Fails, .subtracts = false};
  purchase.report = [&creator](bool isBought) { creator.purchaseComplete = isBought; };
  const auto& pass = *ZazUrazLogic::cachedPassItem;
  if (!pass || !pass->item) return purchase;
  const auto request = New<PurchaseItemRequest>(ToText(pass->item->id));
  if (pass->itemGroupItems.size() == 1) request->groupKey = pass->itemGroupItems.front().itemGroupKey;
  purchase.request = request;
  purchase.progressText = BuyingText(pass->item->name);
  purchase.price = pass->item->price;
  return purchase;
}

FeaturePurchase PurchaseCreditPrizeForClubLeaderboard(CCHomeLeaderboardsAddPrizesCommand& creator) {
  const bool isGoals = creator.purchaseSource == CCHomeLeaderboardsAddPrizesCommand::PurchaseSource::Goal;
  return {.request = New<GiftCCLeaderboardCreditsRequest>(creator.prizeAmount, isGoals),
          .progressText = StringTable::GetString("gift.giftingpasses"),
          .price = creator.prizeAmount,
          .waitsAFrame = true};
}

// ---- Offers of a new level, and rental notices
// The option of that price is bought, or else the first.
Ref<PurchaseItemRequest> BuyToKeep(const ItemWrapper& wanted, std::optional<std::int32_t> price) {
  const auto request = New<PurchaseItemRequest>(ToText(wanted.item->id));
  request->autoEquip = false;
  request->isInGame = false;
  const auto& options = wanted.itemGroupItems;
  const auto option = std::ranges::find(options, price, &ItemGroupItem::price);
  if (!options.empty()) request->groupKey = (option == options.end() ? options.front() : *option).itemGroupKey;
  return request;
}

FeaturePurchase RentLevelUpItem(const std::shared_ptr<Item>& item) {
  const auto request = New<RentItemRequest>(item->id, ItemRentalDuration::Hour2);
  request->promoType = ItemRentalPromoType::Rental;
  return {.request = request,
          .whenShort = WhenShort::SendsAnyway,
          .subtracts = false,
          .wasCarriedOut = Spending::HasRented(item),
          .onPaid = PlayerLogic::PlayerUpdate};
}

FeaturePurchase RentLevelUpCoinItem(const std::shared_ptr<Item>& item) {
  const auto request = New<RentItemRequest>(item->id, ItemRentalDuration::Day7);
  request->currency = ItemCurrency::Coins;
  return {.request = request,
          .progressText = StringTable::GetFormattedString("webrequest.renting", item->name),
          .price = item->coins,
          .currency = ItemCurrency::Coins,
          .wasCarriedOut = Spending::HasRented(item)};
}

FeaturePurchase PurchaseLevelUpItem(LevelAndTierUpCommand& creator) {
  const auto wanted = *ZazUrazLogic::purchaseItem;
  if (!wanted || !wanted->item) return {};
  const auto item = wanted->item;
  if (creator.isMakingRentalPurchase) return RentLevelUpItem(item);
  if (item->IsCoinItem()) return RentLevelUpCoinItem(item);

  const std::int32_t price = ShopOption::Of(*wanted, nullptr).PriceIn(CheckoutAisle::Purchase);
  return {.request = BuyToKeep(*wanted, price),
          .price = price,
          .wasCarriedOut = Spending::HasBought(item, price),
          .onPaid = [item] {
            PurchaseFlowLogic::EndRental(PurchaseFlowLogic::FindPlayersClub(*item));
            PlayerLogic::AddOwnedItem(item->id);
          }};
}

// The notice itself checks the balance and changes it.
FeaturePurchase PurchaseRentalItem(RentalNoticeCommand& /*creator*/) {
  const auto& wanted = *ZazUrazLogic::purchaseItem;
  if (!wanted || !wanted->item) return {};
  return {.request = BuyToKeep(*wanted, std::nullopt),
          .whenShort = WhenShort::SendsAnyway,
          .subtracts = false,
          .wasCarriedOut = Spending::HasBought(wanted->item, 0),
          .onPaid = [id = wanted->item->id] { PlayerLogic::AddOwnedItem(id); }};
}

// The first of the functions that takes the creator's class answers.
template <class... Creators>
std::optional<FeaturePurchase> FirstThatFits(BaseCommand* creator, FeaturePurchase (*... purchases)(Creators&)) {
  std::optional<FeaturePurchase> found;
  const auto ask = [&]<class Creator>(FeaturePurchase (*purchase)(Creator&)) {
    if (auto* fitting = found ? nullptr : dynamic_cast<Creator*>(creator)) found = purchase(*fitting);
  };
  (ask(purchases), ...);
  return found;
}
}  // namespace

std::optional<FeaturePurchase> FindFeaturePurchase(BaseCommand* creator) {
  return FirstThatFits(creator, PurchaseBallSetInGame, PurchaseBallEffectInGame, PurchaseGiftForRemotePlayer,
                       PurchaseCCPassesForClub, PurchaseCountryClubPassInGame, PurchaseCreditPrizeForClubLeaderboard,
                       PurchaseSlowMeterInGame, PurchaseLevelUpItem, PurchaseRentalItem);
}
