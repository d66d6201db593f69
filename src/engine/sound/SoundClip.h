#pragma once
#include <memory>
#include <span>
#include <string_view>

#include "engine/device/MemoryInUse.h"
#include "engine/object/Object.h"

struct Mix_Chunk;

// A sound in memory, ready to be played. Shorter ones stay there once loaded.
class SoundClip final : public Object {
 public:
  // A packaged one, by its path without extension, "Sound/tournamentLoop". Absent when it isn't there or can't be read.
  static Ref<SoundClip> Load(std::string_view path);
  static Ref<SoundClip> Decode(std::span<const std::byte> file);  // OGG or WAV

  double Length() const { return length; }  // seconds

 private:
  friend class Voice;
  explicit SoundClip(Mix_Chunk* chunk);
  std::shared_ptr<Mix_Chunk> chunk;  // shared with the voices that play it
  double length;
  MemoryShare memory{MemoryFor::Sounds};
};
