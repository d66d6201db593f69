#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

// Announces won coins, with a shower of coins. The caller waits for `AwardCoins`, and destroys the panel.
class CoinAwardPanel final : public BasePanel {
 public:
  void SetCoinAmount(const std::string& amount) { coinAmount->SetText(amount); }
  void SetCoinAmount(const std::string& amount, const std::string& title);
  void SetHeader(const std::string& title) { titleLabel->SetText(title); }
  Routine AwardCoins();

 private:
  Routine ShowEmitter();

  Part<GameObject> emitterParent{this, "emitterParent"};
  Part<Label> coinAmount{this, "coinAmount"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> coinRewardTweenGroup{this, "coinRewardTweenGroup", 10};
  Value<float> emitterTriggerTime{this, "emitterTriggerTime", 5};
};

Ref<CoinAwardPanel> CreateCoinsAwardPanel();
