#pragma once
#include "engine/object/Event.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class TemplateClip;
class TweenPosition;

// Turns a list by itself: its entries come to the middle one after the other, in the order of their names.
class RotaryDial final : public TemplateParts {
 public:
  void StartRotary();  // nothing to turn with fewer than two
  void StopRotary();

 private:
  Routine Turn();

  Value<float> inBetweenTime{this, "inBetweenTime", 5};  // seconds
  Ref<::Run> turning;
};

// A coin that flies in, spins and flies back.
class JexCoin final : public TemplateParts {
 public:
  bool showParticles = true;  // without them it doesn't spin, either

 private:
  void Started() override;
  Routine Spin();

  Part<TweenPosition> tweenPosition{this, "coinPath"};
  Part<GameObject> coin{this, "coinPicture"};
  Value<float> coinRotationDuration{this, "coinRotationDuration", 1};
  Value<int> numRotations{this, "numRotations", 6};
};

// The glove that shows a new player where to tap.
class UIGlove final : public TemplateParts {
 public:
  void PlayTapDown() { Play(10); }
  void PlayTapUp() { Play(20); }
  void PlayRipple() { Play(40); }
  void PlayAsLoop();
  void StartLoop() { ShowLoop(true); }
  void StopLoop() { ShowLoop(false); }

 private:
  void Play(int tweenGroup);
  void ShowLoop(bool on);

  Part<GameObject> clickEchoSection{this, "clickEchoSection"};
  Part<PlayTween> playTween{this, "glovePlayTween"};
  static constexpr int tapLoopTweenGroup = 30;
};

// Plays the clip whose range a value lies in: a flag in the wind.
class AnimationSelector final : public Component {
 public:
  struct AnimationSelectorElement {
    float minValue, maxValue;  // the second one lies outside
    Ref<TemplateClip> animationClip;
  };
  std::vector<AnimationSelectorElement> animations;

  void SetValue(float value);
};

// Tells that a clip has reached its <call message="AnimationCompleted"/>. Nothing in the game uses it yet.
class AnimationTrigger final : public Component {
 public:
  Event<void()> onAnimationComplete;

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;
};

// Stands where another object stands, whatever the two belong to.
class LinkedTransform final : public Component {
 public:
  Weak<GameObject> target;

 private:
  void LateUpdate() override;
};

// Shows the pictures of an atlas whose names begin alike, one after the other, and back again.
class UISpriteAnimationPingPong final : public TemplateParts {
 public:
  void Reset();  // starts it, with the first picture
  bool IsPlaying() const { return isPlaying; }
  int Frames() const { return int(names.size()); }  // with the way back

 private:
  void Started() override { FindNames(); }
  void Update() override;
  void FindNames();
  void Show() const;

  Value<std::string> namePrefix{this, "namePrefix", ""};
  Value<int> framesPerSecond{this, "framesPerSecond", 30};
  Value<int> reverseFramesPerSecond{this, "reverseFramesPerSecond", 30};
  Value<bool> loop{this, "loop", true};
  Value<bool> pingpong{this, "pingpong", true};
  std::vector<std::string> names;
  std::size_t forwardFrames = 0;  // up to the turn
  std::size_t index = 0;
  double waited = 0;
  bool isPlaying = false;
};

// Turns without an end. Nothing in the game uses it yet.
class RotationFX final : public TemplateParts {
  void Update() override;

  Value<float> speed{this, "speed", 0};  // degrees a second
};

// Each tap shows the next one of its panels. Nothing in the game uses it yet.
class A_B_switching final : public TemplateParts {
  void Started() override;
  void OnMessage(std::string_view message, const std::any& argument) override;

  PartList<GameObject> panelList{this, "panelList"};
  std::size_t currentPanel = 0;
};

// How fast the game goes while its object is there.
class timeScale final : public TemplateParts {
  void Update() override;

  Value<float> setTimeScale{this, "setTimeScale", 1};
};
