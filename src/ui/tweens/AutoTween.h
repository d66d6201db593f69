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
  Routine PlayAndWait(Direction direction);  // ends at most a second after the expected end
  void Reset();
  Direction OwnDirection() const { return playsBackwards ? Direction::Reverse : Direction::Forward; }

 protected:
  void Started() override;

  PartList<GameObject> targets{this, "tweenTargets"};
  Value<bool> includeChildren{this, "includeChildren", true};  // includes the tweens of the targets' children
  // One for each target; 0 keeps the tween's own delay. Only `PlayAndWait` applies them.
  Value<NumberList> delays{this, "delays", {}};
  Value<int> tweenGroup{this, "tweenGroup", 0};
  Value<bool> autoPlay{this, "autoPlay", false};
  Value<bool> playsBackwards{this, "playsBackwards", false};

 private:
  std::vector<Tween*> FindTweens() const;
  void TakeDelays();

  // The first `Play` starts from the beginning. Later ones do so for all tweens, or only for those that aren't running.
  Value<bool> resetOnPlay{this, "resetOnPlay", false};
  Value<bool> resetIfDisabled{this, "resetIfDisabled", false};
  Value<bool> enabledIfDisable{this, "enabledIfDisable", false};  // activates the tweens' objects
  bool hasPlayed = false;
};

// Copies one object's tweens to all targets, so that the targets move alike, one after the other. Nothing in the game
// uses it yet.
class CopyAutoTween final : public AutoTween {
 private:
  void Created() override;
  void Started() override;
  void Enabled() override;

  Part<GameObject> prefabClone{this, "tweenSource"};  // whose tweens are copied
  bool autoPlayInitted = false;
};

// Plays a sequence when its object is clicked or started, and then shows and hides other objects. Without a sequence,
// plays the animation of its own object. Nothing in the game uses it yet.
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
