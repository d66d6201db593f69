/*
 * Declares the overlay that guides a swing or a putt. The owner calls Init with the meter first,
 * then reports each change of the meter and of the power; the panel keeps the slider's state
 * itself. It never changes the meter's lock, but asks for that through an event after a miss.
 */
#pragma once
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "ui/BasePanel.h"

class SwingMeterCommand;

// Lies over the swing meter and its slider, and explains how far to pull, where to tap, and whether the tap was
// accurate.
class FTEFirstShotPanel final : public BasePanel {
 public:
  // Off is the resting state with the slider untouched. Pressed and Target alternate as the power
  // crosses the limit, and SetAccuracy lasts from the start of the swing until the panel is reset
  // or the meter becomes active again.
  enum class SliderState { Off, Pressed, Target, SetAccuracy };

  Event<void()> onReset;
  Event<void(SwingMeterPanel::SwingMeterState)> onStateChange;  // asks for the meter's next state after a miss

  SliderState Slider() const { return slider; }
  void Init(SwingMeterCommand* meterCommand);
  // The first value decides whether the target is reached, the second is only displayed. They
  // differ for a putt, whose target can lie below the top of the slider.
  void SetPowerVisuals(float ofTarget, float onMeter);  // per cent
  void SwingMeterActive();
  void StartSwing();
  void StartPuttSwing();
  void StopAskingForTap();  // once a tap has no effect any more
  void MissedLeft();
  void MissedRight();
  void ClearForTrajectory();
  void Reset();

  void LateUpdate() override;

 private:
  void Draw(SliderState to);
  void PlaceCircles();
  void Swing();
  void ShowMiss(const char* word, Widget& balloon, const Vector3& pixel);
  Routine ForgetMiss();

  Part<Widget> lowerCircle{this, "lowerCircle"}, upperCircle{this, "upperCircle"};
  Part<Widget> aBitEarlyBalloon{this, "aBitEarlyBalloon"}, aBitLateBalloon{this, "aBitLateBalloon"};
  Part<Widget> swingPowerBalloon{this, "swingPowerBalloon"}, aimHereBalloon{this, "aimHereBalloon"};
  Part<GameObject> excellentBalloon{this, "excellentBalloon"}, goodSwingBalloon{this, "goodSwingBalloon"};
  Part<GameObject> tapAnywhereBalloon{this, "tapAnywhereBalloon"}, coverGradient{this, "coverGradient"};
  Part<Label> missMessage{this, "missMessage"}, shotPercentage{this, "shotPercentage"};
  Part<Label> tapWhenHereLabel{this, "tapWhenHereLabel"}, tapAnyWhereLabel{this, "tapAnyWhereLabel"};
  Part<Label> tapAnyWherePutterLabel{this, "tapAnyWherePutterLabel"}, tapAnyWhereMeter{this, "tapAnyWhereMeter"};
  Part<Widget> glowingCircle{this, "glowingCircle"};
  Part<TweenAlpha> tapAnyWhereTween{this, "tapAnyWhereTween"}, tooEarlyTween{this, "tooEarlyTween"};
  Part<TweenAlpha> targetGlowingCircle{this, "targetGlowingCircle"};
  Part<SoundSource> targetHitSound{this, "targetHitSound"};

  // Null until Init. LateUpdate checks for that, while the methods that place balloons rely on it.
  Weak<SwingMeterCommand> swingMeterCommand;
  // Changed only by Draw, so that the state and the visible parts stay together.
  SliderState slider = SliderState::Off;
};

Ref<FTEFirstShotPanel> CreateFTEFirstShotPanel();
