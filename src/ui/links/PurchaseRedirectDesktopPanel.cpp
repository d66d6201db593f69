/*
 * Shows a message and starts the fade-in without waiting for it, whereas FadeOut ends only when
 * its tweens have finished, so a caller can await it.
 */
#include "ui/links/PurchaseRedirectDesktopPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreatePurchaseRedirectDesktopPanel, PurchaseRedirectDesktopPanel, "Desktop/PurchaseRedirectDesktopPanel",
      BaseWidth)

void PurchaseRedirectDesktopPanel::Init(const std::string& message) {
  redirectMessage->SetText(message);
  PlayTweenHelper::PlayTweenGroup(playTween, fadeOnTweenGroup, false);
}
Routine PurchaseRedirectDesktopPanel::FadeOut() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, fadeOffTweenGroup);
}
