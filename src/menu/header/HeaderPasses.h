#pragma once
#include "engine/object/Component.h"

class HeaderPanelBase;

// How long it takes until the player's next club pass. When that is due, or the next free spin or scratch card, the
// profile tells whether it has come.
class HeaderPasses final : public Component {
 public:
  void ShowOn(HeaderPanelBase* header);  // none while the header is hidden

 private:
  void Created() override;
  Routine FetchWhatIsDue();

  Weak<HeaderPanelBase> panel;
};
