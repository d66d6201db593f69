#pragma once
#include <utility>

#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"

// Watches how large the screen is, and tells of every change.
class ScreenSize final : public Component {
 public:
  static inline ProcessWide<Event<void()>> onChange;  // also when the player has chosen another resolution

 private:
  void Update() override;
  static std::pair<int, int> Now() { return {Screen::Width(), Screen::Height()}; }

  std::pair<int, int> last = Now();
};
