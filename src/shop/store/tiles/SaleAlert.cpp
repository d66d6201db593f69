/*
 * Chooses what the band shows for an item: a flash sale first, then a rental discount or a
 * recommendation, depending on the Init method, and otherwise nothing. SetFlashSale,
 * SetRentalDiscount and SetRecommended switch the band on through TurnOnAlert and then fill in
 * their own parts. The first two also start the timer, whose end hides the band through the
 * handler added in Created.
 */
#include "shop/store/tiles/SaleAlert.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

void SaleAlert::Created() {
  if (timerSection) timerSection->SetActive(false);
  if (timerLabel) timerLabel->onTimerComplete.Add(this, &SaleAlert::ClearSale);
}

void SaleAlert::Init(const Item& item) {
  if (!SetFlashSale(item)) InitWithoutSale(item);
}
void SaleAlert::InitDiscountedItem(const Item& item, bool isDiscountedItem) {
  if (isDiscountedItem) {
    Init(item);
  } else {
    ClearSale();
  }
}
void SaleAlert::InitSaleOnly(const Item& item, bool isPurchasable) {
  // A flash sale wins over the recommendation; a rental discount isn't looked at here.
  if (SetFlashSale(item)) return;
  if (isPurchasable) {
    SetRecommended();
  } else {
    ClearSale();
  }
}
void SaleAlert::InitWithoutSale(const Item& item) {
  if (!SetRentalDiscount(item)) ClearSale();
}

void SaleAlert::StartTimer(const DateTime& endTimeUtc) {
  if (timerLabel) timerLabel->InitAndStartTimer(endTimeUtc);
}
void SaleAlert::ClearSale() { alertSection->SetActive(false); }

bool SaleAlert::SetFlashSale(const Item& item) {
  if (!TopShopLogic::IsFlashSale(item)) return false;
  // The discount is read without a check, so IsFlashSale must hold only for items that have one.
  TurnOnAlert(StringTable::GetExpandedString("TopShop.FlashSale"));
  SetDiscount(item.discount->amount, ColorLogic::TopShopSale);
  StartTimer(item.discount->RefreshTime());
  return true;
}

bool SaleAlert::SetRentalDiscount(const Item& item) {
  const double secondsLeft = TopShopLogic::LongestRentalItemRemaining(item);
  // Both a discount and rental time left are needed; returning before TurnOnAlert leaves it to
  // InitWithoutSale to hide the band.
  if (!item.discount || secondsLeft <= 0) return false;
  TurnOnAlert(StringTable::GetExpandedString("Generic.RentalBonus"));
  SetDiscount(item.discount->amount, ColorLogic::TopShopRent);
  StartTimer(DateTime::UtcNow() + TimeSpan::FromSeconds(secondsLeft));
  return true;
}

// A recommended item has its usual price, so no sale or discount is shown.
void SaleAlert::SetRecommended() {
  TurnOnAlert(StringTable::GetExpandedString("TopShop.Recommended"));
  discount->SetText("");
  if (!subMessage) return;
  // This must follow TurnOnAlert, which empties and hides the sub-message.
  subMessage->SetText(StringTable::GetExpandedString("ZazUraz.Upgrade"));
  subMessage->gameObject->SetActive(true);
}

void SaleAlert::TurnOnAlert(const std::string& message) {
  alertSection->SetActive(true);
  alertType->SetText(message);
  if (!subMessage) return;
  subMessage->SetText("");
  subMessage->gameObject->SetActive(false);
}

void SaleAlert::SetDiscount(std::int32_t amount, const Color& color) {
  const std::string percent = std::to_string(amount);
  // An amount of 20 gives -20% in the short form.
  discount->SetText(useShortDiscount ? "-" + percent + "%"
                                     : StringTable::GetFormattedString("levelUpPanel.discount", percent));
  if (banner) banner->SetColor(color);
  if (timerSection) timerSection->SetActive(true);
}
