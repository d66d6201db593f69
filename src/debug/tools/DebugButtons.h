#pragma once
#include "engine/object/Component.h"

// On a button that only its developer needs: nobody else sees it.
class DebugButtons final : public Component {
  void Enabled() override { gameObject->SetActive(false); }
};
