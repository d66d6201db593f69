#include "ui/tweens/EffectTweens.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/Widget.h"

void OldAlphaTween::Created() { widget = gameObject->FindInChildren<Widget>(GameObject::Search::All); }
void OldAlphaTween::Step(float eased, bool /*finished*/) {
  if (widget) widget->SetAlpha(std::lerp(from, to, std::clamp(eased, 0.0F, 1.0F)));
}

void TweenPlaySound::Step(float /*eased*/, bool /*finished*/) {
  if (sound) UiSounds::Play(sound);
}
