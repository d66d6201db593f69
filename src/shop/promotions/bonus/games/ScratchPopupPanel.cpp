/*
 * Shows either the win or the lose display together with the number of coins, and offers the close
 * button as a source of clicks.
 */
#include "shop/promotions/bonus/games/ScratchPopupPanel.h"

#include "engine/data/Conversion.h"
#include "ui/ClickListener.h"

PANEL(CreateScratchPopupPanel, ScratchPopupPanel, "ScratchPopupPanel", BaseWidth)

void ScratchPopupPanel::Init(bool matchMade, int count) {
  winDisplay->SetActive(matchMade);
  loseDisplay->SetActive(!matchMade);
  labelQuantity->SetText(ToText(count, "N0"));
}

Ref<ClickListener> ScratchPopupPanel::CreateClickListener() const { return ListenTo(closeButton); }
