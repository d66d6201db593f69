/*
 * Turns event ids into sounds. GetSoundResourcePath goes from the event to its asset and on to a
 * randomly chosen clip, LoadClip loads the path, and the result goes to the interface's player or
 * to a looping source on a given object. An event that fails on the way yields an empty path, then
 * a null clip, and stays silent.
 */
#include "ui/sound/SoundLogic.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Random.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"

namespace SoundLogic {

std::string AnyOf(const std::vector<std::string>& names) {
  return names.empty() ? "" : names[std::size_t(Random::Range(0, std::int32_t(names.size())))];
}

std::string GetSoundResourcePath(EventType type, std::string_view eventId) {
  // This copy shares ownership, so `event` and the groups stay valid until the function returns.
  const auto config = *SoundConfig::instance;
  const auto* event = config ? config->FindSoundEvent(type, eventId) : nullptr;
  if (!event) {
    DebugUtils::LogWarning("Failed to find sound event: " + std::string(eventId));
    return {};
  }
  // An event without an asset is accepted as silent, with no warning.
  if (event->assetId.empty()) return {};
  for (const auto& group : config->soundAssetGroups) {
    for (const auto& asset : group.soundAssets) {
      if (asset.id != event->assetId) continue;
      const std::string clip = AnyOf(asset.classIds);
      // Without a clip the prefix is dropped too, or LoadClip would try to load the bare prefix.
      return clip.empty() ? "" : group.resourcePath + clip;
    }
  }
  DebugUtils::LogWarning("Failed to find sound asset: " + event->assetId);
  return {};
}

Ref<SoundClip> LoadClip(const std::string& path) {
  if (path.empty()) return nullptr;
  Ref<SoundClip> clip = SoundClip::Load(path);
  if (!clip) DebugUtils::LogWarning("Failed to load AudioClip resource: " + path);
  return clip;
}
static double PlayInInterface(EventType type, std::string_view eventId) {
  const Ref<SoundClip> clip = LoadClip(GetSoundResourcePath(type, eventId));
  if (!clip) return 0;
  UiSounds::Play(clip);
  // Callers get the length of the clip, or 0 if nothing was played.
  return clip->Length();
}

void PlayClick() { UiSounds::Play(LoadClip("Audio/GUI/TopLevel_Press_SS")); }
double PlayGUIAudioEvent(std::string_view eventId) { return PlayInInterface(EventType::GUI, eventId); }
void PlayVelmoraAudioEvent(std::string_view eventId) { PlayInInterface(EventType::Velmora, eventId); }

SoundSource* LoopGUIAudioEvent(GameObject* owner, std::string_view eventId, double delay) {
  // A null owner skips the lookup and gives null, as a missing clip does.
  const Ref<SoundClip> clip = owner ? LoadClip(GetSoundResourcePath(EventType::GUI, eventId)) : nullptr;
  if (!clip) return nullptr;
  const Ref<SoundSource> source = owner->Add<SoundSource>();
  source->SetClip(clip);
  source->SetLooping(true);
  source->Play(delay);
  return source;
}

}  // namespace SoundLogic
