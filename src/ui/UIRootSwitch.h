#pragma once
#include "engine/object/Component.h"

// Shows all panels as a long phone does, to look at them on any screen: within its edges, and scaled the other way.
class UIRootSwitch final : public Component {
 public:
  void SwitchRoots();  // to the phone's, and back
  bool IsIphoneX() const { return isIphoneX; }

 private:
  bool isIphoneX = false;
};
