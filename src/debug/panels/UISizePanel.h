#pragma once
#include <string>

#include "engine/object/Component.h"

// The U key opens a window that makes labels, sprites, grids, tables and buttons on the screen larger or smaller.
class UISizePanel final : public Component {
 public:
  static bool ShouldToggle();
  void Toggle();

  // Each function scales the objects that are currently on the screen.
  void SetLabels(float ratio) const;
  static void SetGrids(float ratio);
  static void SetTables(float ratio);
  static void SetButtons(float ratio);

  bool includeLabels = true, includeSprites = false;  // in `SetLabels`

 private:
  void Update() override;
  void Draw();

  std::string inputAspectRatio;
  bool guiBigFont = false, isOpen = false;
};

// A button that logs the number of sprites on the screen.
class UISizer final : public Component {
 private:
  void Enabled() override;
  void Disabled() override;
  void Draw();
};
