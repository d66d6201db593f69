/*
 * Turns an event into a clip in three steps: the configuration gives the event's asset, the asset
 * gives a clip name picked at random, and LoadClip loads it. Interface sounds and commentary go to
 * UiSounds, while ball sounds need the source on the ball object. If a step finds nothing, an
 * empty path or null clip passes on and the play functions return without a sound.
 */
#include "options/SoundLogic.h"

#include "core/logging/DebugUtils.h"
#include "core/session/SessionLogic.h"
#include "engine/data/Random.h"
#include "engine/sound/SoundSource.h"
#include "options/OptionsLogic.h"
#include "play/game/GameSession.h"

namespace SoundLogic {
// Multiplies the two options, so the master volume limits each kind: effects at 0.5 under a master
// of 0.5 give 0.25.
static float Scaled(const FloatOption& volume) { return volume.Get() * OptionsLogic::Options().masterVolume.Get(); }
float SFXVolume() { return Scaled(OptionsLogic::Options().soundEffectsVolume); }
float CommentaryVolume() { return Scaled(OptionsLogic::Options().commentaryVolume); }

static std::string AnyOf(const std::vector<std::string>& names) {
  // An empty list must be caught first, as it has no valid index. The size is the upper bound, so
  // Range has to exclude it.
  return names.empty() ? "" : names[std::size_t(Random::Range(0, std::int32_t(names.size())))];
}

std::string GetSoundResourcePath(EventType type, std::string_view eventId) {
  const auto config = *SoundConfig::instance;
  const auto* event = config ? config->FindSoundEvent(type, eventId) : nullptr;
  if (!event) {
    DebugUtils::LogWarning("Failed to find sound event: " + std::string(eventId));
    return {};
  }
  // An event may be silent on purpose, so a missing asset id isn't logged, unlike an id that no
  // group contains.
  if (event->assetId.empty()) return {};
  for (const auto& group : config->soundAssetGroups) {
    for (const auto& asset : group.soundAssets) {
      if (asset.id != event->assetId) continue;
      const std::string clip = AnyOf(asset.classIds);
      // The first asset with this id decides. If it lists no clips, the search ends silently and
      // later groups aren't tried.
      return clip.empty() ? "" : group.resourcePath + clip;
    }
  }
  DebugUtils::LogWarning("Failed to find sound asset: " + event->assetId);
  return {};
}

static Ref<SoundClip> LoadClip(const std::string& path) {
  // The reason for an empty path was dealt with in GetSoundResourcePath, so only a clip that fails
  // to load is logged here.
  if (path.empty()) return nullptr;
  Ref<SoundClip> clip = SoundClip::Load(path);
  if (!clip) DebugUtils::LogWarning("Failed to load AudioClip resource: " + path);
  return clip;
}
static double PlayInInterface(EventType type, std::string_view eventId) {
  const Ref<SoundClip> clip = LoadClip(GetSoundResourcePath(type, eventId));
  if (!clip) return 0;
  UiSounds::Play(clip);
  return clip->Length();
}

void PlayClick() { UiSounds::Play(LoadClip("Audio/GUI/TopLevel_Press_SS")); }
double PlayGUIAudioEvent(std::string_view eventId) { return PlayInInterface(EventType::GUI, eventId); }
void PlayVelmoraAudioEvent(std::string_view eventId) { PlayInInterface(EventType::Velmora, eventId); }

SoundSource* LoopGUIAudioEvent(GameObject* owner, std::string_view eventId, double delay) {
  // Without an owner the lookup is skipped, since there's nothing to attach a source to.
  const Ref<SoundClip> clip = owner ? LoadClip(GetSoundResourcePath(EventType::GUI, eventId)) : nullptr;
  if (!clip) return nullptr;
  const Ref<SoundSource> source = owner->Add<SoundSource>();
  source->SetClip(clip);
  source->SetLooping(true);
  // The volume is read once, so a loop that is already playing doesn't follow later changes of the
  // option.
  source->SetVolume(UiSounds::Volume());
  source->Play(delay);
  return source;
}
void PlayOneShot(SoundSource* source, const Ref<SoundClip>& clip, float volumeModifier) {
  // Sets the volume of the source itself, which stays after this clip. PlayBallAudioEvent passes
  // its volume along with the clip instead.
  source->SetVolume(SFXVolume() * volumeModifier);
  source->PlayOnce(clip);
}

SoundSource* PlayBallAudioEvent(EventType type, std::string_view eventId, GameObject* ball, float volumeScale) {
  const Ref<SoundClip> clip = LoadClip(GetSoundResourcePath(type, eventId));
  if (!clip) return nullptr;
  auto* source = ball ? ball->Find<SoundSource>() : nullptr;
  if (!source) {
    DebugUtils::LogWarning("Missing AudioSource on ball");
    return nullptr;
  }
  source->PlayOnce(clip, SFXVolume() * volumeScale);
  return source;
}

// A Velmora session has commentary whatever its game type; other games only in stroke play and
// skill challenges.
static bool HasCommentary() {
  if (ClientSession::Instance().ActiveVelmoraGameSession()) return true;
  const auto& game = SessionLogic::ActiveGameSession();
  return game && (game->gameType == GameType::StrokePlay || game->gameType == GameType::SkillChallenge);
}
void PlayVoiceOver(std::string_view eventId) {
  const auto& player = SessionLogic::ActivePlayer();
  if (player && HasCommentary()) PlayVoiceEvent(eventId, player->tier, CommentaryVolume());
}
void PlayVoiceEvent(std::string_view eventId, Tier tier, float volume) {
  const auto config = *SoundConfig::instance;
  const auto* voice = config && !eventId.empty() ? config->FindVoiceEvent(tier, eventId) : nullptr;
  if (!voice) return;
  // With chances of 0.25, a draw of 0.1 plays and one of 0.6 doesn't. forcePlay overrides the
  // draw, but not a missing event or an empty clip list.
  const bool isChosen = Random::Value() < voice->chances;
  if (!isChosen && !config->soundVoiceEvents.forcePlay) return;
  const std::string clip = AnyOf(voice->classIds);
  if (!clip.empty()) UiSounds::Play(LoadClip("Audio/Game/VoiceOver/" + clip), volume);
}
}  // namespace SoundLogic
