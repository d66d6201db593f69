/*
 * Turns swings, bounces, collisions and comments into event ids and plays the clips belonging to
 * them. Sounds of the ball all pass through PlayBallAudioEvent, which needs a SoundSource on the
 * ball, while comments are played as UI sounds. The source that played a hit or practice sound is
 * kept in ballAudioSource for StopCurrentSwingSound. An event without a clip is simply silent.
 */
#include "play/sound/SoundLogicPlay.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Random.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "options/sound/Volumes.h"
#include "play/shot/BallTrailEffectConfig.h"
#include "play/shot/ShotResult.h"
#include "play/world/HoleDef.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"

namespace SoundLogic {
static ProcessWide<Weak<SoundSource>> ballAudioSource;  // plays the last swing's sound, which a new swing stops

// Both limits are exclusive: a power of 90 is still "Med_", and 50 is "Light_".
static std::string_view Strength(float power) { return power > 90 ? "Full_" : power > 50 ? "Med_" : "Light_"; }
static std::string_view Quality(AccuracyRegion region) {
  switch (region) {
    case AccuracyRegion::Center:
    case AccuracyRegion::SweetLeft:
    case AccuracyRegion::SweetRight: return "Sweet";
    case AccuracyRegion::AccurateLeft:
    case AccuracyRegion::AccurateRight: return "Accurate";
    default: return "Miss";
  }
}
std::string ResolveNormalSwingAudio(const ShotParameters& shot) {
  // A ball's own sound has priority over a club's own sound, and that over the general sounds.
  const auto ball = EquipmentDefRepository::Find<BallSetDef>(shot.ballSetId);
  const std::string trail = ball ? ball->ballParams.trailColor : "";
  if (trail == "Champagne") return "CHAMPAGNE_Jex_Driver_Tee";
  if (trail == "Heart") return "HEART_Jex_Driver_Tee";

  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  const bool isOnTee = SurfaceClassOf(shot.startSurfaceId) == "Tee";
  const std::string_view quality = Quality(shot.accuracyRegion);
  // A club's own sound is reserved for this case; at a power of exactly 90 the general sound is
  // used.
  const bool isPerfectDrive = isOnTee && shot.power > 90 && quality == "Sweet";
  if (club && isPerfectDrive && !club->clubParams.hitAudio.empty()) return club->clubParams.hitAudio;
  // A putt sounds the same whatever its power and accuracy.
  if (shot.swingType == SwingType::Putt) return "Putter_Green";
  std::string id = club ? club->displayClass : "";
  // For a display class "Driver", a centred hit from the tee with power 95 gives
  // "Driver_Tee_Full_Sweet". From any other surface, power 60 and AccurateLeft give
  // "Driver_Fairway_Med_Accurate".
  id.append(isOnTee ? "_Tee_" : "_Fairway_").append(Strength(shot.power)).append(quality);
  return id;
}

// An override replaces the ball's own hit sound completely: if its id is unknown, a warning is
// logged and there is no hit sound, rather than the ball's.
static std::string HitSound(const ShotResult& shot) {
  const std::string& effectId = shot.trailEffectOverride;
  if (effectId.empty()) {
    const auto ball = EquipmentDefRepository::Find<BallSetDef>(shot.shotParameters->ballSetId);
    return ball ? ball->ballParams.swingHitId : "";
  }
  const auto config = *BallTrailEffectConfig::instance;
  const auto* effect = config ? config->FindById(effectId) : nullptr;
  if (!effect) DebugUtils::LogWarning("Unable to find ball trail override for sound fx: " + effectId);
  return effect ? effect->swingHitId : "";
}

// Strokes and bounces are scaled by the effects' volume twice, to fade sooner than other sounds.
void PlayNormalSwingAudio(const ShotResult& shot, GameObject* ball) {
  StopCurrentSwingSound();  // has to come first: all sounds of the ball use one source
  PlayBallAudioEvent(EventType::Swing, ResolveNormalSwingAudio(*shot.shotParameters), ball, SFXVolume());
  // A stroke can have two sounds, that of the swing and that of the hit. The second is optional.
  const std::string hit = HitSound(shot);
  if (hit.empty()) return;
  *ballAudioSource = PlayBallAudioEvent(EventType::Swing, hit, ball, SFXVolume());
}
void PlayPracticeSwingAudio(const ShotParameters& shot, GameObject* ball) {
  StopCurrentSwingSound();
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot.clubId);
  // The event id is built from the club's class, so an unknown club has no practice sound. The
  // previous sound has been stopped even then.
  if (!club) return;
  *ballAudioSource = PlayBallAudioEvent(EventType::Swing, club->displayClass + "_Practice", ball, SFXVolume());
}
void StopCurrentSwingSound() {
  // The reference is weak, so a source that went away with its ball is skipped here.
  if (SoundSource* source = *ballAudioSource) source->Stop();
}

void PlayBounceAudio(std::string_view surfaceId, GameObject* ball, float scale) {
  // The surface's class selects the clip, as in "Ball_Sand". An effects volume of 0.5 and a scale
  // of 0.4 give a volume scale of 0.2.
  PlayBallAudioEvent(EventType::Ball, "Ball_" + SurfaceClassOf(surfaceId), ball, SFXVolume() * scale);
}
void PlayCollisionAudio(const HoleDef& hole, std::int32_t responseId, GameObject* ball) {
  std::string event = "Ball_Pin";
  // The pin has a reserved id and isn't looked up among the hole's responses. For other ids, an
  // unknown response or one without audio stays silent.
  if (responseId != PinCollisionResponseId) {
    const auto* response = hole.FindCollisionResponse(responseId);
    event = response ? response->audio : "";
  }
  if (!event.empty()) PlayBallAudioEvent(EventType::Ball, event, ball);
}
void PlayCupAudio(GameObject* ball) { PlayBallAudioEvent(EventType::Ball, "Ball_Cup", ball); }

SoundSource* PlayBallAudioEvent(EventType type, std::string_view eventId, GameObject* ball, float volumeScale) {
  // Loaded before the source is looked for, so an event without a clip causes no warning about the
  // ball. Null is returned whenever nothing was played.
  const Ref<SoundClip> clip = LoadClip(GetSoundResourcePath(type, eventId));
  if (!clip) return nullptr;
  auto* source = ball ? ball->Find<SoundSource>() : nullptr;
  if (!source) {
    DebugUtils::LogWarning("Missing AudioSource on ball");
    return nullptr;
  }
  source->PlayOnce(clip, volumeScale);
  return source;
}

static bool HasCommentary() {
  // Tested first, because such a session has commentary whatever the type of the active game.
  if (ClientSession::Instance().ActiveVelmoraGameSession()) return true;
  const auto& game = SessionLogic::ActiveGameSession();
  return game && (game->gameType == GameType::StrokePlay || game->gameType == GameType::SkillChallenge);
}

void PlayVoiceOver(std::string_view eventId) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player && HasCommentary()) PlayVoiceEvent(eventId, player->tier, CommentaryVolume());
}

void PlayVoiceEvent(std::string_view eventId, Tier tier, float volume) {
  const auto config = *SoundConfig::instance;
  const auto* voice = config && !eventId.empty() ? config->FindVoiceEvent(tier, eventId) : nullptr;
  if (!voice) return;
  // A draw of 0.3 passes if the chances are 0.4, but not if they are 0.25. With forcePlay the
  // comment is played regardless of the draw.
  const bool isChosen = Random::Value() < voice->chances;
  if (!isChosen && !config->soundVoiceEvents.forcePlay) return;
  // An event can list several clips, and one of them is picked for each playback.
  const std::string clip = AnyOf(voice->classIds);
  if (!clip.empty()) UiSounds::Play(LoadClip("Audio/Game/VoiceOver/" + clip), volume);
}

}  // namespace SoundLogic
