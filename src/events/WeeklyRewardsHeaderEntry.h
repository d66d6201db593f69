/*
 * Gives the weekly header one entry point, Init, which fills the labels, bar and timer; derived
 * classes may replace it.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "ui/widgets/TimerLabel.h"

// The stars of the player's week, and the way to the next reward.
class WeeklyRewardsHeaderEntry : public TemplateParts {
 public:
  virtual void Init(bool forGoalsScreen);
  void HideTimer() { timerParent->SetActive(false); }

 private:
  Part<Button> infoButton{this, "infoButton"};
  // May be absent, so test it before use.
  Part<Label> rewardsLabel{this, "rewardsLabel", Optional};
  Part<Label> currentStarsLabel{this, "currentStarsLabel"};
  Part<Label> nextRankLabel{this, "nextRankLabel"};
  Part<ProgressBar> starsSlider{this, "starsSlider"};
  Part<GameObject> timerParent{this, "timerParent"};
  Part<TimerLabel> timer{this, "timer"};
};
