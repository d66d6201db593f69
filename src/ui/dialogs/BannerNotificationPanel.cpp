/*
 * Fills a banner with its texts and plays one tween group to show it, another to hide it.
 */
#include "ui/dialogs/BannerNotificationPanel.h"

#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateBannerNotificationPanel, BannerNotificationPanel, "BannerNotificationPanel", FixedSize)

void BannerNotificationPanel::Init(const std::string& title, const std::string& message) {
  panelActive = true;
  panelTitle->SetText(title);
  panelMessage->SetText(message);
  PlayTweenHelper::PlayTweenGroup(playTween, showTweenGroup, false);
}
Routine BannerNotificationPanel::ClosePanel() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, hideTweenGroup);
  // Set after the wait, so the panel counts as active until it is hidden.
  panelActive = false;
}
