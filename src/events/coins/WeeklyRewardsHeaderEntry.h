#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/widgets/TimerLabel.h"

class RewardsProgressEntry;

// The stars of the player's week, and the way to the next reward. The header's has a timer and a button that explains
// it; that of the goals screen shows the rewards instead.
class WeeklyRewardsHeaderEntry : public TemplateParts {
 public:
  WeeklyRewardsHeaderEntry();
  ~WeeklyRewardsHeaderEntry() override;

  Part<Label> currentStarsLabel{this, "currentStarsLabel"};

  virtual void Init(bool forGoalsScreen);
  void IncrementStars();  // only what it shows: the server's count comes later
  void HideTimer();

 protected:
  int CurrentStars() const { return currentStars; }
  void SetStars(int stars);
  void SetTimer(std::int64_t utcWeekEnd);
  void SetForGoalsScreen();
  virtual void ShowStars();  // on the way to the next reward

  Part<Label> rewardsLabel{this, "rewardsLabel", Optional};
  Part<Label> nextRankLabel{this, "nextRankLabel"};
  Part<RewardsProgressEntry> imagesEntry{this, "imagesEntry", Optional};
  Part<ProgressBar> starsSlider{this, "starsSlider"};

 private:
  Part<Button> infoButton{this, "infoButton", Optional};
  Part<GameObject> timerParent{this, "timerParent", Optional};
  Part<TimerLabel> timer{this, "timer", Optional};
  Part<PlayTween> playTween{this, "starGainedTween", Optional};
  int currentStars = 0;
};
