#pragma once
#include "engine/ui/TemplateParts.h"
#include "engine/ui/Tween.h"

// Plays the tweens of one group on several objects as one sequence. Each tween brings its own delay.
class AutoTween final : public TemplateParts {
 public:
  enum class Direction { Forward, Reverse };

  void Play(Direction direction = Direction::Forward);
  Routine PlayAndWait(Direction direction);  // ends at the latest a second after the last tween should have
  void Reset();                              // to their beginning; plays nothing

 private:
  void Started() override;
  std::vector<Tween*> FindTweens() const;

  Parts<GameObject> targets{this, "tweenTargets"};  // with all below them
  Value<int> tweenGroup{this, "tweenGroup", 0};
  Value<bool> autoPlay{this, "autoPlay", false};
  Value<bool> resetOnPlay{this, "resetOnPlay", false};
  bool hasPlayed = false;
};
