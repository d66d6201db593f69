#pragma once
#include "engine/object/Component.h"

class HeaderPanelBase;

// Shows the time until the next club pass. Reloads the profile when a pass, a free spin or a scratch card is due.
class HeaderPasses final : public Component {
 public:
  void ShowOn(HeaderPanelBase* header);  // null while the header is hidden

 private:
  void Created() override;
  Routine FetchDuePasses();

  Weak<HeaderPanelBase> panel;
};
