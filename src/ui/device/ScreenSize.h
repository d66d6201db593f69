#pragma once
#include <utility>

#include "engine/object/Component.h"
#include "engine/ui/Screen.h"

// Watches how large the screen is, and tells of every change with `OptionsLogic::OnScreenResolutionChange`.
class ScreenSize final : public Component {
 private:
  void Update() override;
  static std::pair<int, int> Now() { return {Screen::Width(), Screen::Height()}; }

  std::pair<int, int> last = Now();
};
