#pragma once
#include <memory>
#include <span>
#include <string_view>

#include "engine/device/MemoryInUse.h"
#include "engine/object/Object.h"

struct Mix_Chunk;

// A decoded sound in memory. Short ones stay there once loaded.
class SoundClip final : public Object {
 public:
  // By its path without extension, such as "Sound/tournamentLoop"; null if the sound is missing or can't be read.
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
