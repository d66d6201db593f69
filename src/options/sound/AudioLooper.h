#pragma once
#include <vector>

#include "engine/object/Component.h"

class SoundClip;

// Plays its clips together in a loop, as UI sounds.
class AudioLooper final : public Component {
 public:
  double loopTime = 0;  // seconds between two starts
  std::vector<Ref<SoundClip>> audioClips;

  void Play();
  void Stop() { StopRoutines(); }

 private:
  Routine Loop();
};
