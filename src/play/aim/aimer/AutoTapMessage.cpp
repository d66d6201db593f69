/*
 * Shows the message with its fade and scaling for a set time, then rewinds both tweens before
 * hiding it, so that the next showing can play them from the start.
 */
#include "play/aim/aimer/AutoTapMessage.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"

Routine AutoTapMessage::ShowAutoTapMessage() {
  autoTapLabel->SetText(ZuzuStrings::AutoTapMessage());
  gameObject->SetActive(true);
  autoTapAlpha->PlayForward();
  autoTapScale->PlayForward();
  co_await Seconds(autoTapMessageSecondsOnScreen);
  autoTapAlpha->ResetToBeginning();
  autoTapScale->ResetToBeginning();
  ClearAutoTapMessage();
}

void AutoTapMessage::ClearAutoTapMessage() { gameObject->SetActive(false); }
