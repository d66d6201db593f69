#pragma once
#include "engine/object/Component.h"

class HeaderPanelBase;

// How long it takes until the player's next club pass. When it is due, the profile tells whether it has come.
class HeaderPasses final : public Component {
 public:
  void ShowOn(HeaderPanelBase* header);  // none while the header is hidden

 private:
  Routine WaitForNewPass();

  Weak<HeaderPanelBase> panel;
  Ref<Run> passTimer;
  double earliestReload = 0;  // of the profile, for a new pass
};
