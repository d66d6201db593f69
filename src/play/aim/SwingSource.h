#pragma once
#include "core/commands/BaseCommand.h"

// The source of the player's swing: the meter on the screen, or a device that measures a real club. Writes the swing
// into the player's `ShotParameters` and exits. Swings are ignored while its input is locked. Its panels stay until it
// is destroyed.
class SwingSource : public BaseCommand {
 public:
  static Ref<SwingSource> CreateForDevice(BaseCommand* parent);  // for the current device, or the meter

  virtual void SetVisible(bool isVisible) = 0;
  virtual Routine HidePanel(float duration) = 0;  // fades it out in half that time
};
