#pragma once
#include "engine/ui/TemplateParts.h"
#include "engine/ui/Tween.h"
#include "ui/NumberList.h"

// Plays the tweens of one group on several objects as one sequence. Each tween brings its own delay.
class AutoTween : public TemplateParts {
 public:
  enum class Direction { Forward, Reverse };

  void Play(Direction direction = Direction::Forward);
  Routine PlayAndWait(Direction direction);  // ends at the latest a second after the last tween should have
  void Reset();                              // to their beginning; plays nothing

 protected:
  void Started() override;

  Parts<GameObject> targets{this, "tweenTargets"};  // with all below them
  Value<int> tweenGroup{this, "tweenGroup", 0};
  Value<bool> autoPlay{this, "autoPlay", false};

 private:
  std::vector<Tween*> FindTweens() const;

  Value<bool> resetOnPlay{this, "resetOnPlay", false};
  bool hasPlayed = false;
};

// Gives each target a copy of one object's tweens, so that all move alike, one after the other.
class CopyAutoTween final : public AutoTween {
 private:
  void Created() override;
  void Started() override;
  void Enabled() override;

  Part<GameObject> prefabClone{this, "tweenSource"};  // whose tweens are copied
  Value<NumberList> delays{this, "delays", {}};       // of each target
  Value<bool> playsBackwards{this, "playsBackwards", false};
  bool autoPlayInitted = false;
};

// Plays a sequence when its object is clicked, or at once, and then shows and hides what comes after it.
class AutoTweenTrigger final : public TemplateParts {
 public:
  void Trigger();
  void Reset() { autoTween->Reset(); }

 private:
  void Started() override;
  void OnMessage(std::string_view message, const std::any& argument) override;
  Routine Play();

  Part<AutoTween> autoTween{this, "autoTween"};
  Parts<GameObject> disableAfterCompletion{this, "disableAfterCompletion", Optional};
  Parts<GameObject> enableAfterCompletion{this, "enableAfterCompletion", Optional};
  Value<bool> playsBackwards{this, "playsBackwards", false};
  Value<bool> waitForCompletion{this, "waitForCompletion", true};
  Value<bool> triggerOnStart{this, "triggerOnStart", false};
};
