#pragma once
#include "engine/object/Component.h"

// Lets the player hear every button and toggle, as loud as they want the interface.
class ButtonSounds final : public Component {
 private:
  void Created() override;
  void OnClick(GameObject* clicked);
};
