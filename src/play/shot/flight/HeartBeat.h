#pragma once
#include "engine/object/Component.h"

class HeartBeatPanel;
class SoundSource;

// Screen, sound and vibration effects for a shot that will end near the pin. They start when the component is added.
class HeartBeat final : public Component {
 public:
  Routine FadeAndDestroy();

 private:
  void Created() override;

  Ref<HeartBeatPanel> heartBeatPanel;
  Ref<SoundSource> heartbeatSource;
};
