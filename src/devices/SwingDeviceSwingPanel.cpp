/*
 * Shows one status message at a time, each replacing the last and cancelling its timed fade.
 */
#include "devices/SwingDeviceSwingPanel.h"

#include "core/strings/StringTable.h"
#include "engine/object/Waits.h"
#include "ui/sound/SoundLogic.h"

PANEL(CreateSwingDeviceSwingPanel, SwingDeviceSwingPanel, "SwingDeviceSwingPanel", FixedSize)

void SwingDeviceSwingPanel::ClearMessage() {
  if (fading) fading->Stop();
  Offset->SetActive(false);
  statusLabel->SetText("");
}
void SwingDeviceSwingPanel::FadeMessage(bool hide) { TweenAlpha::Begin(messageAlpha, 0.3, hide ? 0 : 1); }

void SwingDeviceSwingPanel::Say(const char* key) {
  // Otherwise the timer of an earlier message could fade out the new one.
  if (fading) fading->Stop();
  Offset->SetActive(true);
  waitingGraphic->SetActive(false);
  statusLabel->SetText(StringTable::GetString(key));
  FadeMessage(false);
}
void SwingDeviceSwingPanel::WaitingForSwing(bool fadeMessage) {
  Say("skytrak.swingclub");
  SoundLogic::PlayClick();
  // Started after Say, which stops the fade stored before. The message disappears after five
  // seconds.
  if (fadeMessage) fading = StartRoutine(FadeSwingMessage());
}
Routine SwingDeviceSwingPanel::FadeSwingMessage() {
  co_await Seconds(5);
  FadeMessage(true);
}
void SwingDeviceSwingPanel::SwingTaken() {
  Say("skytrak.calculateshot");
  // Must follow Say, which switches the graphic off for every message.
  waitingGraphic->SetActive(true);
}
void SwingDeviceSwingPanel::SwingFailed() { Say("skytrak.unableToSwing"); }
