#pragma once
#include "engine/object/Component.h"

// Initializes what all features need, starts the root flow and destroys itself, all before the first frame is drawn. If
// that fails, the program ends.
class Bootstrap final : public Component {
 private:
  void Started() override;
  void Start();
};

// The first scene, which outlives all others: services, events, the roots of panels, and the bootstrap.
void BuildFirstScene();
// Builds only what the developer tool needs, and loads the tool's scene.
void BuildToolScene(const std::string& name);
