#pragma once
#include "core/commands/BaseCommand.h"

// What swings while a shot is set up: the meter on the screen, or a device that measures a real club. It writes the
// swing into the player's `ShotParameters` and exits. While its input is locked, nothing counts as a swing. Its panels
// stay until it is destroyed.
class SwingSource : public BaseCommand {
 public:
  static Ref<SwingSource> CreateForDevice(BaseCommand* parent);  // for the one in use, or the meter

  virtual void SetVisible(bool isVisible) = 0;
  virtual Routine HidePanel(float duration) = 0;  // fades it out in half that time
};
