#pragma once
#include "engine/object/Component.h"

// On a button that only its developer needs: nobody else sees it. Nothing in the game uses it yet.
class DebugButtons final : public Component {
  void Enabled() override { gameObject->SetActive(false); }
};
