#pragma once
#include "engine/object/Component.h"

// Watches how large the screen is, and tells of every change with `OptionsLogic::OnScreenResolutionChange`.
class ScreenSize final : public Component {
 private:
  void Created() override { HasChanged(); }
  void Update() override;
  bool HasChanged();

  int lastWidth = 0, lastHeight = 0;
};
