#pragma once
#include "engine/data/TimeSpan.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "ui/BasePanel.h"

class ClickListener;

// Asks whether a short putt is taken as holed, or played.
class GimmePanel final : public BasePanel {
 public:
  Routine DisplayFinalShotMessage();  // in place of the buttons, if the next shot can decide a multiplayer game
  Ref<ClickListener> Offer();
  void ShowTimeLeft(TimeSpan left);

  Part<GameObject> gimmeReference{this, "gimmeReference"};  // what the tutorial points at

 private:
  Part<Button> gimmeButton{this, "gimmeButton"};
  Part<Button> tryPuttButton{this, "tryPuttButton"};
  Part<TweenAlpha> tweenGimmeButton{this, "tweenGimmeButton"};
  Part<GameObject> gimmeButtonParent{this, "gimmeButtonParent"};
  Part<GameObject> timerObject{this, "timerObject"};
  Part<Label> timerLabel{this, "timerLabel"};
  Part<Label> timerHeaderLabel{this, "timerHeaderLabel"};
  Part<ShotFeedbackEntry> finalHoleTemplate{this, "finalHoleTemplate"};
  Part<GameObject> finalHoleMessageParent{this, "finalHoleMessageParent"};
  Value<float> secondsOnScreen{this, "secondsOnScreen", 1.25F};
};

Ref<GimmePanel> CreateGimmePanel();
