#pragma once
#include "engine/ui/ProgressBar.h"

// A progress bar that the player sets by its thumb.
class Slider final : public ProgressBar {
 public:
  Event<void(Slider*)> onThumbReleased;

  int steps = 0;  // 0: without steps
  GameObject* Thumb() const;
};
