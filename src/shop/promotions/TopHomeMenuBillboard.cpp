/*
 * Fills a home screen card from its template. Templates differ, so the setters for icon, picture
 * and background skip a part that the template lacks.
 */
#include "shop/promotions/TopHomeMenuBillboard.h"

#include "data/images/AtlasLogic.h"
#include "data/images/ImageLoader.h"
#include "ui/tweens/DynamicColorTween.h"

// Constructor and destructor are defined here, where DynamicColorTween is a complete type; the
// header only declares it.
TopHomeMenuBillboard::TopHomeMenuBillboard() = default;
TopHomeMenuBillboard::~TopHomeMenuBillboard() = default;

void TopHomeMenuBillboard::SetPrice(std::int32_t price, bool isInCoins) {
  factLabel->SetText(ToText(price, "N0"));
  if (!priceIcon) return;
  // Only coin prices change the sprite; for others, the icon appears with the template's own.
  if (isInCoins) priceIcon->SetName(AtlasLogic::CoinSpriteAtlasName);
  priceIcon->gameObject->SetActive(true);
}
void TopHomeMenuBillboard::SetPicture(const std::string& url) {
  if (image) ImageLoader::Load(this, url, image, ImageLoader::SetActive);
}
void TopHomeMenuBillboard::SetBackground(const Color& color) {
  if (backgroundTween) backgroundTween->ChangeColor(color);
}
void TopHomeMenuBillboard::CountDownTo(const DateTime& end) {
  eventTimerParent->SetActive(true);
  timerLabel->InitAndStartTimer(end);
}
void TopHomeMenuBillboard::HideTimer() {
  eventTimerParent->SetActive(false);
  // Hiding alone wouldn't stop the countdown.
  timerLabel->CancelTimer();
}
