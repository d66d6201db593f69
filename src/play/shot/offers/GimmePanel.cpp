/*
 * Shows the choice between gimme and putt, with the time left to answer. The final shot message
 * has to be finished before `Offer` is called, as both use the same area in turn.
 */
#include "play/shot/offers/GimmePanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateGimmePanel, GimmePanel, "GimmePanel", FixedSize)

Routine GimmePanel::DisplayFinalShotMessage() {
  const auto entry = ShotMessageLogic::GetFinalShotMessage(finalHoleTemplate, finalHoleMessageParent);
  // Without a message the buttons are never hidden, so the offer appears without delay.
  if (!entry) co_return;
  gimmeButtonParent->SetActive(false);
  co_await entry->Show(secondsOnScreen);
  gimmeButtonParent->SetActive(true);
}

Ref<ClickListener> GimmePanel::Offer() {
  tweenGimmeButton->PlayForward();
  tweenGimmeButton->ResetToBeginning();
  timerHeaderLabel->SetText(StringTable::GetString("multiplayer.autoresume.gimme"));
  timerObject->SetActive(true);
  return ListenTo(gimmeButton, tryPuttButton);
}

void GimmePanel::ShowTimeLeft(TimeSpan left) { timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(left)); }
