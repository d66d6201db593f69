#pragma once
#include <cstdint>

#include "ui/sound/SoundLogic.h"

struct HoleDef;
struct ShotParameters;
struct ShotResult;

// The sounds of a round.
namespace SoundLogic {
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
