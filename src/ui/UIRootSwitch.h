#pragma once
#include "engine/object/Component.h"

// Shows all panels as a long phone does, to look at them on any screen: within its edges, and scaled the other way. In
// debug builds it has a button for that. Nothing in the game uses it yet.
class UIRootSwitch final : public Component {
 public:
  void SwitchRoots();  // to the phone's, and back
  bool IsIphoneX() const { return isIphoneX; }

 private:
  void Enabled() override;
  void Disabled() override;
  void DrawButton();

  bool isIphoneX = false;
};
