#pragma once
#include "engine/object/Event.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class TemplateClip;
class TweenPosition;

// Scrolls a list automatically: its entries are centred one after the other, in the order of their names.
class RotaryDial final : public TemplateParts {
 public:
  void StartRotary();  // does nothing with fewer than two entries
  void StopRotary();

 private:
  Routine Turn();

  Value<float> inBetweenTime{this, "inBetweenTime", 5};  // seconds
  Ref<::Run> turning;
};

// A coin that flies in, spins and flies back.
class JexCoin final : public TemplateParts {
 public:
  bool showParticles = true;  // false: the coin doesn't spin, either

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

// Plays the clip whose range contains a value, for example for a flag in the wind.
class AnimationSelector final : public Component {
 public:
  struct AnimationSelectorElement {
    float minValue, maxValue;  // `maxValue` is exclusive
    Ref<TemplateClip> animationClip;
  };
  std::vector<AnimationSelectorElement> animations;

  void SetValue(float value);
};

// Raises an event when a clip reaches its <call message="AnimationCompleted"/>. Nothing in the game uses it yet.
class AnimationTrigger final : public Component {
 public:
  Event<void()> onAnimationComplete;

 private:
  void OnMessage(std::string_view message, const std::any& argument) override;
};

// Follows the position of another object, which can have any parent.
class LinkedTransform final : public Component {
 public:
  Weak<GameObject> target;

 private:
  void LateUpdate() override;
};

// Animates the pictures of an atlas whose names begin with `namePrefix`, forwards and then backwards.
class UISpriteAnimationPingPong final : public TemplateParts {
 public:
  void Reset();  // starts with the first picture
  bool IsPlaying() const { return isPlaying; }
  int Frames() const { return int(names.size()); }  // including the way back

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
  std::size_t forwardFrames = 0;  // index of the last picture, where the way back begins
  std::size_t index = 0;
  double waited = 0;
  bool isPlaying = false;
};

// Rotates its object endlessly. Nothing in the game uses it yet.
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

// Sets the speed of the game while its object is active.
class timeScale final : public TemplateParts {
  void Update() override;

  Value<float> setTimeScale{this, "setTimeScale", 1};
};
