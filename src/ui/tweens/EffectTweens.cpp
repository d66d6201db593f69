/*
 * Holds two tweens that do their work in Step: one sets the alpha of a widget, the other plays a
 * sound clip.
 */
#include "ui/tweens/EffectTweens.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/Widget.h"

void OldAlphaTween::Created() { widget = gameObject->FindInChildren<Widget>(GameObject::Search::All); }
Ref<Tween> OldAlphaTween::CopyTo(GameObject* object) const {
  return Copy(*this, object, &OldAlphaTween::from, &OldAlphaTween::to);
}
void OldAlphaTween::Step(float eased, bool /*finished*/) {
  // An easing curve may overshoot: from 0 to 1, an eased value of 1.2 still gives 1.
  if (widget) widget->SetAlpha(std::lerp(from, to, std::clamp(eased, 0.0F, 1.0F)));
}

Ref<Tween> TweenPlaySound::CopyTo(GameObject* object) const { return Copy(*this, object, &TweenPlaySound::sound); }
void TweenPlaySound::Step(float /*eased*/, bool /*finished*/) {
  if (sound) UiSounds::Play(sound);
}
