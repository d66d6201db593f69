/*
 * Fills the panel of questions, and plays the panel for a missed shot in one or two steps.
 */
#include "events/circle/WinnersCircleFAQPanel.h"

#include "core/strings/StringTable.h"
#include "events/circle/WinnersCircleEventPanel.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateWinnersCircleFAQPanel, WinnersCircleFAQPanel, "WinnersCircle/WinnersCircleFAQPanel", BaseWidth)
PANEL(CreateWinnersCircleMissedPanel, WinnersCircleMissedPanel, "WinnersCircle/WinnersCircleMissedPanel", BaseWidth)

void WinnersCircleFAQPanel::Started() {
  WinnersCircleTextures::Show(imageTexture, "WinnersCircle_inverted");
  header->SetText(StringTable::GetExpandedString("WinnersCircle.FAQ.Header.WinnersCircle?") + "?");
}
Ref<ClickListener> WinnersCircleFAQPanel::CreateClickListener() const { return ListenTo(closeButton); }

// Init() hides the second section beforehand. It is switched on just before its own tween, so that
// it is visible while that plays. isCloseToPrize is read after the first tween, so the caller can
// still set it until then.
Routine WinnersCircleMissedPanel::ShowPanel() {
  static constexpr int startTweenGroup = 1, justMissedTweenGroup = 20;
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(Ref<PlayTween>(playTween), startTweenGroup);
  if (!isCloseToPrize) co_return;
  almostMadeItSection->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(Ref<PlayTween>(playTween), justMissedTweenGroup);
}
