#pragma once
#include "engine/object/Component.h"

// Keeps the fixed-size root 1024 units wide on every screen, and converts pixels into its units.
class UIRootAdjustment final : public Component {
 public:
  static constexpr float targetWidth = 1024, targetWidthWideRoot = 1334;

  static float OldWidthBasedScreenHeight();
  static float WidthBasedScreenHeight();  // uses the wide root's width while the device layout forces it
  static int RelativeDeviceSize(float size);
  static int ConvertPanelLocationToRelativeDeviceSize(float size);

 private:
  void Created() override { Update(); }
  void Update() override;
};
