#pragma once
#include "engine/object/Component.h"

// Previews all panels with the layout of a long phone, on any screen. Debug builds show a button for this. Nothing in
// the game uses it yet.
class UIRootSwitch final : public Component {
 public:
  void SwitchRoots();  // toggles the phone's layout
  bool IsIphoneX() const { return isIphoneX; }

 private:
  void Enabled() override;
  void Disabled() override;
  void DrawButton();

  bool isIphoneX = false;
};
