/*
 * Shows the message in capitals and restarts its alpha tween on each call; the panel is not closed
 * here.
 */
#include "play/shot/ShotMessagePanel.h"

#include "engine/data/Text.h"

PANEL(CreateShotMessagePanel, ShotMessagePanel, "ShotMessagePanel", FixedSize)

Routine ShotMessagePanel::ShowNormalMessage(std::string message, float timerOverride) {
  alphaTween->PlayForward();
  alphaTween->ResetToBeginning();
  messageLabel->SetText(ToUpper(message));
  co_await Seconds(timerOverride > 0 ? timerOverride : float(secondsOnScreen));
}
