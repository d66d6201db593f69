#include "clubs/passes/CC_UsePassActivationPanel.h"

#include "core/strings/StringTable.h"
#include "shop/catalogue/PassItem.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCC_UsePassActivationPanel, CC_UsePassActivationPanel, "CC_PassAutoActivation", BaseWidth)

Routine CC_UsePassActivationPanel::AnimateInAndWait(bool purchased) {
  messageLabel->SetText(StringTable::GetString(purchased ? "CC_PassAutoActivationPanel.AutoPurchased"
                                                         : "CC_PassAutoActivationPanel.AutoActivation"));
  remainingLabel->gameObject->SetActive(!purchased);
  remainingLabel->SetText(StringTable::GetFormattedString("CC_PassAutoActivationPanel.Remaining",
                                                          ToText(PlayerLogic::CurrentPlayer()->passCount)));
  costObject->SetActive(purchased);
  costLabel->SetText("-" + ToText(ZazUrazLogic::GetPassPrice(), "N0"));
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 0);
  co_await Seconds(exitDelay);
}
