/*
 * Shows a prize as a cell of the reel or in the popup after a win. The popup passes the prize to a
 * cell of its own and adds the name of its kind.
 */
#include "shop/promotions/bonus/games/SpinnerPrizeEntry.h"

#include "core/strings/ZuzuStrings.h"
#include "ui/ClickListener.h"

PANEL(CreateSpinnerWinnerPopupPanel, SpinnerWinnerPopupPanel, "SpinnerWinnerPopupPanel", BaseWidth)

using SpinnerPrizeItem = MobileConfig::SpinnerPrize::PrizeItem;

// At most one picture is active. A prize of another kind shows just its quantity.
void SpinnerPrizeEntry::Init(const MobileConfig::SpinnerPrize& shown) {
  prize = shown;
  coinsPrize->SetActive(prize.prizeItem == SpinnerPrizeItem::Coins);
  spinsPrize->SetActive(prize.prizeItem == SpinnerPrizeItem::Spins);
  scratchersPrize->SetActive(prize.prizeItem == SpinnerPrizeItem::Scratchers);
  labelQuantity->SetText(ToText(prize.quantity, "N0"));
}

// Has no effect in a template without the optional tween.
void SpinnerPrizeEntry::Highlight(bool on) {
  if (winTween) winTween->Play(on);
}

// One spin gives "ScratcherPanel.Spin" and five give "spins". Coins have a single key for all
// quantities.
static const char* KindKeyOf(const MobileConfig::SpinnerPrize& prize) {
  const bool isOne = prize.quantity == 1;
  switch (prize.prizeItem) {
    case SpinnerPrizeItem::Spins: return isOne ? "ScratcherPanel.Spin" : "spins";
    case SpinnerPrizeItem::Scratchers: return isOne ? "ScratcherPanel.Scratcher" : "scratchers";
    default: return "Generic.Coins";
  }
}
void SpinnerWinnerPopupPanel::Init(const MobileConfig::SpinnerPrize& prize) {
  prizeEntry->Init(prize);
  kindLabel->SetText(StringTable::GetString(KindKeyOf(prize)));
}

Ref<ClickListener> SpinnerWinnerPopupPanel::CreateClickListener() const { return ListenTo(closeButton); }
