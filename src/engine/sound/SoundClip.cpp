#include "engine/sound/SoundClip.h"

#include <SDL_mixer.h>

#include "engine/files/Resources.h"
#include "engine/object/Log.h"
#include "engine/object/ProcessWide.h"
#include "engine/sound/Voice.h"

static constexpr double LongestKept = 15;
static ProcessWide<std::map<std::string, Ref<SoundClip>, std::less<>>> kept;

SoundClip::SoundClip(Mix_Chunk* decoded) : chunk(decoded, Mix_FreeChunk) {
  int rate = 1, channels = 1;
  Uint16 format = 0;
  Mix_QuerySpec(&rate, &format, &channels);
  memory.Set(chunk->alen);
  length = double(chunk->alen) / (double(rate) * channels * SDL_AUDIO_BITSIZE(format) / 8);
}

Ref<SoundClip> SoundClip::Decode(std::span<const std::byte> file) {
  Voice::OpenDevice();
  Mix_Chunk* decoded = Mix_LoadWAV_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1);
  return decoded ? Ref<SoundClip>(new SoundClip(decoded)) : nullptr;
}

Ref<SoundClip> SoundClip::Load(std::string_view path) {
  if (const auto known = kept->find(path); known != kept->end()) return known->second;
  const auto file = Resources::FindBytes(path, Resources::Kind::Sound);
  if (!file) return nullptr;
  Ref<SoundClip> clip = Decode(std::as_bytes(std::span(*file)));
  if (!clip) {
    Log(LogLevel::Warning, "The sound \"" + std::string(path) + "\" can't be read: " + Mix_GetError());
  } else if (clip->length <= LongestKept) {
    kept->emplace(path, clip);
  }
  return clip;
}
