/*
 * Fills the timer bar of a shop tile. A limited apparel item counts down to its next refresh, a
 * sale item to the end of its discount, and other items leave the bar as it is.
 */
#include "shop/store/tiles/TopShopTimerEntry.h"

#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

void TopShopTimerEntry::Init(const Item& item) {
  if (item.isLimitedApparelItem) {
    SetApparelTimer(item);
  } else if (TopShopLogic::IsSaleItem(item)) {
    SetSaleTimer(item);
  }
}
void TopShopTimerEntry::Init(const DateTime& endTimeUtc) { timerLabel->InitAndStartTimer(endTimeUtc); }
void TopShopTimerEntry::SetApparelTimer(const Item& item) { Init(item.utcNextRefreshTime); }

void TopShopTimerEntry::SetSaleTimer(const Item& item) {
  if (!item.discount) return;
  // A discount without remaining seconds starts no countdown, yet its percentage still appears: an
  // amount of 20 reads "-20%".
  if (item.discount->secondsRemaining) Init(item.discount->RefreshTime());
  saleDiscount->SetText("-" + std::to_string(item.discount->amount) + "%");
  saleDiscount->gameObject->SetActive(true);
  bannerIcon->gameObject->SetActive(false);
  bannerColor->SetColor(ColorLogic::Red);
}
