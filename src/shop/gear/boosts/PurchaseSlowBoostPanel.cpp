/*
 * Shows the boost offer in one of three modes and animates it in and out. SetMode writes the price
 * and the button text, while OpenPanel plays the opening or closing group and keeps the container
 * active until the closing one has ended.
 */
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"

#include "core/strings/StringTable.h"
#include "engine/ui/motion/Tween.h"
#include "shop/gear/PowerUpDef.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

void PurchaseSlowBoostPanel::SetMode(Mode to, const PowerUpDef& def) {
  mode = to;
  priceLabel->SetText(StringTable::GetFormattedString("CreditCost", ToText(def.zazUrazData.priceRetail, "N0")));
  priceSection->SetActive(mode != Mode::Use);
  buttonLabel->SetText(StringTable::GetString(mode == Mode::Use ? "UseBoost" : "BuyBoost"));
}

void PurchaseSlowBoostPanel::OpenPanel(bool open) {
  isOpen = open;
  for (Tween* running : container->FindAllInChildren<Tween>()) running->SetEnabled(false);
  container->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(tween, open ? openTweenGroup : closeTweenGroup, true);
  if (open) return;
  tween->OnceFinished(this, [this] {
    // The player may have opened the panel again before the closing tween ended, and then it has
    // to stay visible.
    if (!isOpen) Reset();
  });
}

void PurchaseSlowBoostPanel::Reset() { container->SetActive(false); }

Ref<ClickListener> PurchaseSlowBoostPanel::CreateClickListeners() const { return ListenTo(button); }
