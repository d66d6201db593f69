#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "progression/goals/GoalsConfig.h"
#include "ui/widgets/TimerLabel.h"

class ParticleSystem;

// The row of a goal of the player or of their club: description, progress, and the button to start it or to collect.
class GoalsProgressEntry : public TemplateParts {
 public:
  GoalsProgressEntry();
  ~GoalsProgressEntry() override;

  Part<Label> starsLabel{this, "starsLabel"};
  Part<Button> goButton{this, "goButton"};
  Part<Button> collectButton{this, "collectButton"};
  Part<GameObject> collectReference{this, "collectReference"};  // the tutorial points at it
  PlayerGoal goal;
  GoalsConfig::Goal goalDef;

  void Init(const PlayerGoal& shown, const GoalsConfig::Goal& definition);
  static std::string Replace(const std::string& id, const std::vector<PlayerGoal::Replacement>& replacements);
  void PlayStarBounce();
  void PlayStarShine();

 private:
  void ShowProgress();
  void SetTimer();
  DateTime End() const { return DateTime::FromUnixMilliseconds(goal.utcActiveTo); }

  Part<Label> descriptionLabel{this, "descriptionLabel"};
  Part<GameObject> weeklyGoalLabel{this, "weeklyGoalLabel"};
  Part<GameObject> timerParent{this, "timerParent"};
  Part<TimerLabel> timer{this, "timer"};
  Part<GameObject> progressParent{this, "progressParent"};
  Part<ProgressBar> progressSlider{this, "progressSlider"};
  Part<Label> progressLabel{this, "progressLabel"};
  Part<GameObject> activeState{this, "activeState"};  // one of these two shows
  Part<GameObject> completedState{this, "completedState"};
  Part<PlayTween> playTween{this, "playTween"};
  Part<ParticleSystem> shineParticle{this, "shineParticle"};
};
