/*
 * Fills the panel and plays its coin tween while a second routine switches the emitter on.
 */
#include "events/coins/CoinAwardPanel.h"

#include "engine/object/Waits.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateCoinsAwardPanel, CoinAwardPanel, "CoinAwardPanel", FixedSize)

void CoinAwardPanel::SetCoinAmount(const std::string& amount, const std::string& title) {
  SetCoinAmount(amount);
  SetHeader(title);
}

Routine CoinAwardPanel::AwardCoins() {
  // Started but not awaited, so the emitter's delay runs beside the tween. `AwardCoins` finishes
  // with the tween alone.
  StartRoutine(ShowEmitter());
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, coinRewardTweenGroup);
}

Routine CoinAwardPanel::ShowEmitter() {
  co_await Seconds(emitterTriggerTime);
  emitterParent->SetActive(true);
}
