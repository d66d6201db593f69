/*
 * Multiplies a sound's own volume by the master volume: 0.5 with a master of 0.8 gives 0.4.
 */
#include "options/sound/Volumes.h"

#include "engine/sound/SoundClip.h"
#include "state/options/OptionsLogic.h"

namespace SoundLogic {
static float Scaled(const FloatOption& volume) { return volume.Get() * OptionsLogic::Options().masterVolume.Get(); }

float SFXVolume() { return Scaled(OptionsLogic::Options().soundEffectsVolume); }

float CommentaryVolume() { return Scaled(OptionsLogic::Options().commentaryVolume); }

// Sets the source's volume to the modifier alone. The options' volumes are not multiplied in here,
// and the source keeps this volume afterwards.
void PlayOneShot(SoundSource* source, const Ref<SoundClip>& clip, float volumeModifier) {
  source->SetVolume(volumeModifier);
  source->PlayOnce(clip);
}

}  // namespace SoundLogic
