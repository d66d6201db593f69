#pragma once
#include <optional>

#include "core/text/SteadyTime.h"
#include "engine/object/Event.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// The countdowns on a multiplayer scorecard: until play resumes, and until the final card closes.
class ScorecardTimers final : public TemplateParts {
 public:
  void Begin();
  void SwitchOff() { timerComplete = true; }
  void Step();  // called once per frame, also while the timers are hidden

  Event<void()> onTimerComplete;
  void StartMPResumeTimer(std::optional<double> seconds = {}) { ActivateTimer(TimerType::ResumeGame, seconds); }
  void EndTimer();
  bool IsTimerComplete() const { return timerComplete; }

 private:
  enum class TimerType { ResumeGame, EndOfGame };
  void ActivateTimer(TimerType type, std::optional<double> seconds = {});
  void UpdateResumeTimer();
  void UpdateClosingTimer();

  Part<GameObject> gameResumeTimerSection{this, "gameResumeTimerSection"};
  Part<GameObject> gameCompleteTimerSection{this, "gameCompleteTimerSection"};
  Part<Label> timerHeaderLabel{this, "timerHeaderLabel"};
  Part<Label> timerLabel{this, "timerLabel"};
  Part<Label> gameCompleteTimerLabel{this, "gameCompleteTimerLabel"};

  SteadyTime scoreCardTimeout, gameSessionCompleteTimeStart;
  bool timerComplete = false;  // it has run out, or is switched off
};
