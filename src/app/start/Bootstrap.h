#pragma once
#include "engine/object/Component.h"

// Prepares what everything else stands on, starts the root flow and is gone, all before the first frame is drawn. If
// that fails, there is nothing to play, and the program ends.
class Bootstrap final : public Component {
 private:
  void Started() override;
  void Start();
};

// The first scene, which outlives all others: services, events, the roots of panels, and the bootstrap.
void BuildFirstScene();
// The same with only what a developers' tool needs, and then the scene of that tool.
void BuildToolScene(const std::string& name);
