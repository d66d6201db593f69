/*
 * Fills a store card's texts and marks from an item and a flag that says whether the player owns
 * it. Init passes the item on to a step each for level, price and marks. Because the instance is
 * used again for the next card, a call sets each label and switches each section on or off, so
 * nothing stays from the card before.
 */
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItemDetails.h"

#include "core/text/StringHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/GearLogic.h"
#include "ui/PanelLogic.h"

void ZazUrazRecommendedItemDetails::Init(const Item& item, bool isOwned) {
  unlockText->SetText(item.name);
  PanelLogic::AbbreviateLabelString(*unlockText, false, "...");
  ShowLevel(item);
  ShowPrice(item, isOwned);
  ShowMarks(item, isOwned);
}

void ZazUrazRecommendedItemDetails::ShowLevel(const Item& item) {
  const bool isLocked = ZazUrazLogic::IsItemLockedForPlayer(item);
  levelSection->SetActive(!item.isLimitedApparelItem);
  unlockLevel->SetText(std::to_string(item.minimumLevel) + "+");
  unlockLevel->SetColor(isLocked ? *lockedLevelColor : *reachedLevelColor);
  locked->SetActive(isLocked);
}

void ZazUrazRecommendedItemDetails::ShowPrice(const Item& item, bool isOwned) {
  // Only a club that the player doesn't own can have a price to keep. Without one, the discount is
  // hidden and the full price is shown.
  const auto toKeep =
      item.itemType == ItemType::Club && !isOwned ? PurchaseFlowLogic::FindPriceToKeep(item) : std::nullopt;
  discountSection->SetActive(toKeep.has_value());
  discountLabel->SetText(std::to_string(*PurchaseFlowLogic::rentalPurchaseDiscount) + "%");

  const std::int64_t credits = toKeep.value_or(PurchaseFlowLogic::GetFullPrice(item));
  const bool hasSeveralPrices = item.itemType == ItemType::Snack || item.itemType == ItemType::Ball;
  price->SetText(StringHelper::GetCommaDelimitedNumber(credits) + (hasSeveralPrices ? "+" : ""));
  // The last argument changes from 0 to 1 at 1000 coins: 999 passes 0, 1500 passes 1.
  coinPriceLabel->SetText(StringHelper::GetAbbreviatedNumber(float(item.coins), 5, item.coins > 999 ? 1 : 0));
}

void ZazUrazRecommendedItemDetails::ShowMarks(const Item& item, bool isOwned) {
  // Sold out beats owned, and owned beats the price, so an owned item that is sold out shows just
  // the sold-out mark.
  const bool isSoldOut = GearLogic::IsSoldOutGear(item), isOnOffer = !isSoldOut && !isOwned;
  soldOutSection->SetActive(isSoldOut);
  ownedSection->SetActive(isOwned && !isSoldOut);
  priceTag->SetActive(isOnOffer && !item.IsCoinItem());
  for (const auto& mark : coinMarks) mark->SetActive(isOnOffer && item.IsCoinItem());
}
