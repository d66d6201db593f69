#pragma once
#include "engine/ui/motion/Tween.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/TemplateValues.h"

// Plays the tweens of one group on several objects as one sequence. Nothing in the game uses it yet.
class AutoTween : public TemplateParts {
 public:
  enum class Direction { Forward, Reverse };

  void Play() { Play(OwnDirection()); }
  void Play(Direction direction);
  Routine PlayAndWait(Direction direction);  // ends at the latest a second after the last tween should have
  void Reset();                              // to their beginning; plays nothing
  Direction OwnDirection() const { return playsBackwards ? Direction::Reverse : Direction::Forward; }

 protected:
  void Started() override;

  PartList<GameObject> targets{this, "tweenTargets"};
  Value<bool> includeChildren{this, "includeChildren", true};  // and what lies below them
  // Of each target. They count while somebody waits for the end; otherwise, and for 0, each tween has its own.
  Value<NumberList> delays{this, "delays", {}};
  Value<int> tweenGroup{this, "tweenGroup", 0};
  Value<bool> autoPlay{this, "autoPlay", false};
  Value<bool> playsBackwards{this, "playsBackwards", false};

 private:
  std::vector<Tween*> FindTweens() const;
  void TakeDelays();

  // Tweens start anew the first time, and later when the template asks for it: all, or those at rest.
  Value<bool> resetOnPlay{this, "resetOnPlay", false};
  Value<bool> resetIfDisabled{this, "resetIfDisabled", false};
  Value<bool> enabledIfDisable{this, "enabledIfDisable", false};  // switches their objects on
  bool hasPlayed = false;
};

// Gives each target a copy of one object's tweens, so that all move alike, one after the other. Nothing in the
// game uses it yet.
class CopyAutoTween final : public AutoTween {
 private:
  void Created() override;
  void Started() override;
  void Enabled() override;

  Part<GameObject> prefabClone{this, "tweenSource"};  // whose tweens are copied
  bool autoPlayInitted = false;
};

// Plays a sequence when its object is clicked, or at once, and then shows and hides what comes after it. Without a
// sequence it plays the clip of its own object. Nothing in the game uses it yet.
class AutoTweenTrigger final : public TemplateParts {
 public:
  void Trigger();
  void Reset();

 private:
  void Started() override;
  void OnMessage(std::string_view message, const std::any& argument) override;
  Routine Play();

  Part<AutoTween> autoTween{this, "autoTween", Optional};
  PartList<GameObject> disableAfterCompletion{this, "disableAfterCompletion", Optional};
  PartList<GameObject> enableAfterCompletion{this, "enableAfterCompletion", Optional};
  NESTED_ENUM(Direction, None, Forward, Reverse)  // None: the sequence's own
  Value<Direction> directionOverride{this, "directionOverride", Direction::None};
  Value<bool> waitForCompletion{this, "waitForCompletion", true};
  Value<bool> triggerOnStart{this, "triggerOnStart", false};
};
