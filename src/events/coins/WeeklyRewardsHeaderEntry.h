#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/widgets/TimerLabel.h"

class RewardsProgressEntry;

// Shows the stars of the week, and the progress to the next reward. The entry in the header has a timer and an info
// button; the entry on the goals screen shows the rewards instead.
class WeeklyRewardsHeaderEntry : public TemplateParts {
 public:
  WeeklyRewardsHeaderEntry();
  ~WeeklyRewardsHeaderEntry() override;

  Part<Label> currentStarsLabel{this, "currentStarsLabel"};

  virtual void Init(bool forGoalsScreen);
  void IncrementStars();  // changes only the display; the server's count comes later
  void HideTimer();

 protected:
  int CurrentStars() const { return currentStars; }
  void SetStars(int stars);
  void SetTimer(std::int64_t utcWeekEnd);
  void SetForGoalsScreen();
  virtual void ShowStars();  // updates the progress to the next reward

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
