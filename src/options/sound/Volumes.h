/*
 * Offers the effective volumes of effects and commentary, and plays a clip once on a given source.
 */
#pragma once
#include <string>
#include <string_view>

#include "engine/sound/SoundSource.h"

namespace SoundLogic {
float SFXVolume();  // 0 to 1
float CommentaryVolume();
void PlayOneShot(SoundSource* source, const Ref<SoundClip>& clip, float volumeModifier = 1);
}  // namespace SoundLogic
