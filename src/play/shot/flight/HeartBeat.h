#pragma once
#include "engine/object/Component.h"

class HeartBeatPanel;
class SoundSource;

// The suspense of a shot that will end near the pin: it is seen, heard and felt from the moment it is added.
class HeartBeat final : public Component {
 public:
  Routine DieAway();

 private:
  void Created() override;

  Ref<HeartBeatPanel> heartBeatPanel;
  Ref<SoundSource> heartbeatSource;
};
