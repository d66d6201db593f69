#pragma once
#include "engine/object/Component.h"

class BasePanel;

// The reasons why a panel is hidden. The panel becomes visible again when no reason is left.
class PanelVeil final : public Component {
 public:
  enum Reason : unsigned {
    Flow = 1,        // set by `BasePanel::Hide`
    Suspension = 2,  // the panel's command is suspended (`OwnPanel`)
    Debug = 4,
    Cover = 8  // another screen is in front; counts the `Covered` objects
  };
  static void Set(BasePanel* panel, Reason reason, bool isHidden);
  static void ChangeCovers(BasePanel* panel, int by);

 private:
  friend class BasePanel;
  static PanelVeil& Of(GameObject& panel);

  unsigned reasons = 0;
  int covers = 0;
};
