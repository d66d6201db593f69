#pragma once
#include "engine/ui/controls/ProgressBar.h"

// A progress bar that the player sets by its child "Thumb".
class Slider final : public ProgressBar {
 public:
  Event<void(Slider*)> onThumbReleased;

  int steps = 0;  // 0: any value

  void Nudge(int direction);  // by the keyboard
  void Created() override;

 private:
  void Show() override;
  void OnPress(GameObject* object, bool pressed);
  void OnDrag(GameObject* object, Vector2 by);
  void Follow(const Vector2& pixel);
};
