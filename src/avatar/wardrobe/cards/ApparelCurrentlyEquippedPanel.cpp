/*
 * Keeps the button label, the card and the colour palette of a worn piece in step. The label
 * starts with the cancel text and becomes Ok after the first change of colour or level; only Init
 * sets it back.
 */
#include "avatar/wardrobe/cards/ApparelCurrentlyEquippedPanel.h"

#include "core/strings/StringTable.h"

PANEL(CreateApparelCurrentlyEquippedPanel, ApparelCurrentlyEquippedPanel, "ApparelCurrentlyEquippedPanel", BaseWidth)

void ApparelCurrentlyEquippedPanel::Init(const ApparelItem& item, bool hasColorPicker, const Player& owner,
                                         bool isViewOnly) {
  buttonLabel->SetText(StringTable::GetString("cancelTxt"));
  equipmentCard->Init(item, owner, isViewOnly);
  colorPalette->gameObject->SetActive(false);
  colorizeButton->gameObject->SetActive(hasColorPicker);
  if (hasColorPicker) colorPalette->Init(item);
}

Ref<ClickListener> ApparelCurrentlyEquippedPanel::CreateClickListener() const {
  const auto clicks = ListenTo(backButton, colorizeButton);
  clicks->Append(colorPalette->CreateClickListener());
  clicks->Append(equipmentCard->CreateClickListener());
  return clicks;
}

Routine ApparelCurrentlyEquippedPanel::OpenColorPicker() {
  co_await colorPalette->FadeOn();
  // Disabled until CloseColorPicker has faded the palette off, so that an open palette isn't
  // opened again.
  colorizeButton->SetEnabled(false);
}

Routine ApparelCurrentlyEquippedPanel::CloseColorPicker() {
  co_await colorPalette->FadeOff();
  colorizeButton->SetEnabled(true);
}

void ApparelCurrentlyEquippedPanel::Refresh() {
  buttonLabel->SetText(StringTable::GetString("Ok"));
  equipmentCard->Refresh();
}

Routine ApparelCurrentlyEquippedPanel::UpgradeCard() {
  buttonLabel->SetText(StringTable::GetString("Ok"));
  // The tile finishes its upgrade step on the old data; only then does ResetCard bring in the new.
  co_await equipmentCard->tile->UpgradeCard();
  equipmentCard->ResetCard();
  // The button is active only if Init was given a colour picker, so a palette that was never
  // filled isn't refreshed.
  if (colorizeButton->gameObject->IsActive()) colorPalette->Refresh();
  co_await equipmentCard->tile->ResetProgress();
}
