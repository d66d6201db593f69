#pragma once
#include "engine/object/Component.h"

// Plays a sound for every click on a button or toggle, at the volume of the interface.
class ButtonSounds final : public Component {
 private:
  void Created() override;
  void OnClick(GameObject* clicked);
};
