#pragma once
#include <string>
#include <string_view>

#include "engine/sound/SoundSource.h"

// How loud the player wants things.
namespace SoundLogic {
float SFXVolume();  // how loud the player wants effects, 0 to 1
float CommentaryVolume();
void PlayOneShot(SoundSource* source, const Ref<SoundClip>& clip, float volumeModifier = 1);
}  // namespace SoundLogic
