#pragma once
#include "engine/sound/SoundClip.h"
#include "engine/ui/motion/Tween.h"

class Widget;

// Fades the first widget on or below its object, even if the object has a panel. Nothing in the game uses it yet.
class OldAlphaTween final : public Tween {
 public:
  float from = 1, to = 1;
  Ref<Tween> CopyTo(GameObject* object) const override;

 private:
  void Created() override;
  void Step(float eased, bool finished) override;

  Weak<Widget> widget;
};

// Plays a sound whenever its group of tweens plays. Nothing in the game uses it yet.
class TweenPlaySound final : public Tween {
 public:
  TweenPlaySound() { duration = 0; }
  Ref<SoundClip> sound;
  Ref<Tween> CopyTo(GameObject* object) const override;

 private:
  void Step(float eased, bool finished) override;
};
