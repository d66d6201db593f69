/*
 * Fills in the texts of the wager offer and switches its parts on and off as the mode changes.
 */
#include "play/shot/offers/HoleInOnePanel.h"

#include "core/strings/StringTable.h"
#include "ui/ClickListener.h"

PANEL(CreateHoleInOnePanel, HoleInOnePanel, "HoleInOnePanel", FixedSize)

void HoleInOnePanel::Created() {
  MeterSidePanel::Created();
  labelAccepted->SetText(StringTable::GetString("challengeActive"));
  labelDeclined->SetText(StringTable::GetString("challengeNotActive"));
}

Ref<ClickListener> HoleInOnePanel::CreateClickListener() const { return ListenTo(buttonAccept, buttonDecline); }

void HoleInOnePanel::SetMode(Mode to) {
  if (mode == to) return;
  // Only a step into or out of None fades the panel. From Available to Accepted it stays visible,
  // and just its contents change.
  if (mode == Mode::None || to == Mode::None) tweenAlpha->Play(to != Mode::None);
  mode = to;
  buttonAccept->SetEnabled(mode == Mode::Available);
  buttonDecline->SetEnabled(mode == Mode::Available);
  // Leaves the contents as they were, so that they stay on view during the fade-out.
  if (mode == Mode::None) return;
  prompt->SetActive(mode == Mode::Available);
  status->SetActive(mode != Mode::Available);
  statusAccepted->SetActive(mode == Mode::Accepted);
  statusDeclined->SetActive(mode == Mode::Declined);
}
