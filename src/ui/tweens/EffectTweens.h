#pragma once
#include "engine/sound/SoundClip.h"
#include "engine/ui/motion/Tween.h"

class Widget;

// Fades the first widget at or below its object, whatever panel the object brings. Nothing in the game uses it yet.
class OldAlphaTween final : public Tween {
 public:
  float from = 1, to = 1;
  Ref<Tween> CopyTo(GameObject* object) const override;

 private:
  void Created() override;
  void Step(float eased, bool finished) override;

  Weak<Widget> widget;
};

// A sound as part of a group of tweens: heard whenever the group plays. Nothing in the game uses it yet.
class TweenPlaySound final : public Tween {
 public:
  TweenPlaySound() { duration = 0; }
  Ref<SoundClip> sound;
  Ref<Tween> CopyTo(GameObject* object) const override;

 private:
  void Step(float eased, bool finished) override;
};
