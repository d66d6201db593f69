#pragma once
#include <vector>

#include "engine/object/Component.h"

class SoundClip;

// Plays its clips together, again and again, as sounds of the interface.
class AudioLooper final : public Component {
 public:
  double loopTime = 0;  // seconds from one time to the next
  std::vector<Ref<SoundClip>> audioClips;

  void Play();
  void Stop() { StopRoutines(); }

 private:
  Routine Loop();
};
