#pragma once
#include <cstdint>

#include "ui/sound/SoundLogic.h"

struct HoleDef;
struct ShotParameters;
struct ShotResult;

// The sounds of a round.
namespace SoundLogic {
// Sounds of the ball, played by the sound source on `ball`.
SoundSource* PlayBallAudioEvent(EventType type, std::string_view eventId, GameObject* ball, float volumeScale = 1);
std::string ResolveNormalSwingAudio(const ShotParameters& shot);  // the sound event for the swing
void PlayNormalSwingAudio(const ShotResult& shot, GameObject* ball);
void PlayPracticeSwingAudio(const ShotParameters& shot, GameObject* ball);
void StopCurrentSwingSound();
void PlayBounceAudio(std::string_view surfaceId, GameObject* ball, float scale = 1);
inline constexpr std::int32_t PinCollisionResponseId = -1;
void PlayCollisionAudio(const HoleDef& hole, std::int32_t responseId, GameObject* ball);
void PlayCupAudio(GameObject* ball);

// Commentary: the player's tier and chance decide whether there is any
void PlayVoiceOver(std::string_view eventId);
void PlayVoiceEvent(std::string_view eventId, Tier tier, float volume);
}  // namespace SoundLogic
