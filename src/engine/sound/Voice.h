#pragma once
#include <memory>

#include "engine/sound/SoundClip.h"

// Plays a clip until the object is destroyed, then fades out briefly. Silent if there is no sound device or too many
// voices play.
class Voice final {
 public:
  Voice(const SoundClip& clip, bool loops, float volume);
  ~Voice();
  Voice(const Voice&) = delete;
  Voice& operator=(const Voice&) = delete;

  void SetVolume(float volume);  // 0 to 1
  void SetPaused(bool paused);

  // Opens the sound device, or a silent one where there is none, so that clips have their true lengths everywhere.
  static void OpenDevice();

 private:
  std::shared_ptr<Mix_Chunk> chunk;
  int channel;
};
