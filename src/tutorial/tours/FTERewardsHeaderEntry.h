#pragma once
#include "events/coins/WeeklyRewardsHeaderEntry.h"

// Shows a new player's stars in the header, with a call to collect the rewards. Replaces the weekly entry during the
// tutorial's goals.
class FTERewardsHeaderEntry final : public WeeklyRewardsHeaderEntry {
 public:
  void Init(bool forGoalsScreen) override;
  void AnimateGoalsHint();  // animates the call after the header's own entrance
  void RefreshGoalsHint();  // call when the server has reported whether a reward is ready

 private:
  void ShowGoalsHint();
  void StartFlipping();
  Routine FlipLabel();
  void SetGoalsHint(const char* key);

  Part<Label> ctaLabel{this, "ctaLabel", Optional};  // null on the goals screen
  Part<PlayTween> ctaPlayTween{this, "ctaPlayTween", Optional};
  bool isToCollect = false;
  Ref<::Run> flipping;
  static constexpr int ctaTweenIn = 15, ctaTweenOut = -15, ctaTweenInColor = 20, ctaTweenOutColor = -20,
                       ctaTweenFlip = 30;
  static constexpr double ctaFlipTime = 10, ctaHalfFlip = 0.15;
};
