#include "shop/promotions/TopHomeMenuBillboard.h"

#include "data/images/ImageLoader.h"
#include "ui/tweens/DynamicColorTween.h"

TopHomeMenuBillboard::TopHomeMenuBillboard() = default;
TopHomeMenuBillboard::~TopHomeMenuBillboard() = default;

void TopHomeMenuBillboard::SetPrice(std::int32_t credits) {
  factLabel->SetText(ToText(credits, "N0"));
  if (priceIcon) priceIcon->SetActive(true);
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
  timerLabel->CancelTimer();
}
