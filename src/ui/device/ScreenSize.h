#pragma once
#include <utility>

#include "engine/device/Display.h"
#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"

// Raises `onChange` when the size of the screen or its window changes.
class ScreenSize final : public Component {
 public:
  static inline ProcessWide<Event<void()>> onChange;  // also when the player has chosen another resolution

 private:
  void Update() override;
  static std::pair<Display::Size, Display::Size> Now() {
    return {{Screen::Width(), Screen::Height()}, Display::Current()};
  }

  std::pair<Display::Size, Display::Size> last = Now();
};
