/*
 * Fills two cards from the current player's data and passes clicks, refreshes and upgrades on to
 * them.
 */
#include "avatar/wardrobe/cards/ApparelComparisonPanel.h"

#include "state/player/PlayerLogic.h"

PANEL(CreateApparelComparisonPanel, ApparelComparisonPanel, "ApparelComparisonPanel", BaseWidth)

void ApparelComparisonPanel::Init(const ApparelItem& equipped, const ApparelItem& other, bool isViewOnly) {
  currentCard->Init(equipped, *PlayerLogic::CurrentPlayer(), isViewOnly);
  newCard->Init(other, *PlayerLogic::CurrentPlayer(), isViewOnly);
}

Ref<ClickListener> ApparelComparisonPanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton, equipButton);
  clicks->Append(currentCard->CreateClickListener());
  clicks->Append(newCard->CreateClickListener());
  return clicks;
}

void ApparelComparisonPanel::Refresh() {
  currentCard->Refresh();
  newCard->Refresh();
}

// The gear code picks the card: currentCard if it matches, newCard for every other code, so pass
// only an item that is on show. The tile's upgrade step must end before ResetCard renews the data,
// and the progress is reset last.
Routine ApparelComparisonPanel::UpgradeCard(ApparelItem item) {
  const Ref<ApparelEquipmentCardEntry> card =
      currentCard->tile->item.gear->code == item.gear->code ? currentCard : newCard;
  co_await card->tile->UpgradeCard();
  card->ResetCard();
  co_await card->tile->ResetProgress();
}
