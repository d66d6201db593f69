#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "options/SoundConfig.h"

class GameObject;
class SoundClip;
class SoundSource;
struct HoleDef;
struct ShotParameters;
struct ShotResult;

// Plays the sounds of the game by what happens, never by file. What has no sound stays silent, with a line in the log.
namespace SoundLogic {
using EventType = SoundConfig::SoundEventType;

float SFXVolume();  // how loud the player wants effects, 0 to 1
float CommentaryVolume();

std::string GetSoundResourcePath(EventType type, std::string_view eventId);  // empty: none

// The interface
void PlayClick();                                    // a button was pressed
double PlayGUIAudioEvent(std::string_view eventId);  // its length in seconds
void PlayVelmoraAudioEvent(std::string_view eventId);
// On a source of its own, which the caller stops and removes.
SoundSource* LoopGUIAudioEvent(GameObject* owner, std::string_view eventId, double delay = 0);
void PlayOneShot(SoundSource* source, const Ref<SoundClip>& clip, float volumeModifier = 1);

// The course; `ball` carries the source that plays them. Swings and bounces are scaled by the volume twice.
SoundSource* PlayBallAudioEvent(EventType type, std::string_view eventId, GameObject* ball, float volumeScale = 1);
std::string ResolveNormalSwingAudio(const ShotParameters& shot);  // the event of that swing
void PlayNormalSwingAudio(const ShotResult& shot, GameObject* ball);
void PlayPracticeSwingAudio(const ShotParameters& shot, GameObject* ball);
void StopCurrentSwingSound();
void PlayBounceAudio(std::string_view surfaceId, GameObject* ball, float scale = 1);
inline constexpr std::int32_t PinCollisionResponseId = -1;
void PlayCollisionAudio(const HoleDef& hole, std::int32_t responseId, GameObject* ball);
void PlayCupAudio(GameObject* ball);

// Commentary, for players of some tiers and with some luck
void PlayVoiceOver(std::string_view eventId);
void PlayVoiceEvent(std::string_view eventId, Tier tier, float volume);
}  // namespace SoundLogic
