#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/object/Object.h"
#include "ui/sound/SoundConfig.h"

class GameObject;
class SoundClip;
class SoundSource;

// Plays the game's sounds by event. An event without a sound is silent, and is logged.
namespace SoundLogic {
using EventType = SoundConfig::SoundEventType;

std::string GetSoundResourcePath(EventType type, std::string_view eventId);  // empty: none

std::string AnyOf(const std::vector<std::string>& names);  // chosen at random; empty if `names` is empty
Ref<SoundClip> LoadClip(const std::string& path);          // null if the clip can't be loaded

// The interface
void PlayClick();
double PlayGUIAudioEvent(std::string_view eventId);  // returns the length in seconds
void PlayVelmoraAudioEvent(std::string_view eventId);
// The caller must stop and remove the returned source; null if there is no sound.
SoundSource* LoopGUIAudioEvent(GameObject* owner, std::string_view eventId, double delay = 0);

}  // namespace SoundLogic
