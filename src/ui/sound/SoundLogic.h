#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/object/Object.h"
#include "ui/sound/SoundConfig.h"

class GameObject;
class SoundClip;
class SoundSource;

// Plays the sounds of the game by what happens, never by file. What has no sound stays silent, with a line in the log.
namespace SoundLogic {
using EventType = SoundConfig::SoundEventType;

std::string GetSoundResourcePath(EventType type, std::string_view eventId);  // empty: none

std::string AnyOf(const std::vector<std::string>& names);  // by chance; empty: there are none
Ref<SoundClip> LoadClip(const std::string& path);          // absent: none

// The interface
void PlayClick();                                    // a button was pressed
double PlayGUIAudioEvent(std::string_view eventId);  // its length in seconds
void PlayVelmoraAudioEvent(std::string_view eventId);
// On a source of its own, which the caller stops and removes.
SoundSource* LoopGUIAudioEvent(GameObject* owner, std::string_view eventId, double delay = 0);

}  // namespace SoundLogic
