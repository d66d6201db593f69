#pragma once
#include "engine/object/Component.h"

// Hides a button that only developers need. Nothing in the game uses it yet.
class DebugButtons final : public Component {
  void Enabled() override { gameObject->SetActive(false); }
};
