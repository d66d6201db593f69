#pragma once
#include "engine/object/Component.h"

class BasePanel;

// Why a panel is out of sight. Each reason counts for itself: the panel is seen again once none is left.
class PanelVeil final : public Component {
 public:
  enum Reason : unsigned {
    Flow = 1,        // `BasePanel::Hide`: another panel is in front, or it isn't needed now
    Suspension = 2,  // of its command, which sees to that: `OwnPanel`
    Debug = 4
  };
  static void Set(BasePanel* panel, Reason reason, bool isHidden);
  static bool IsSuspended(const GameObject& control);  // its panel waits for another flow to end

 private:
  friend class BasePanel;
  static PanelVeil& Of(GameObject& panel);

  unsigned reasons = 0;
};
