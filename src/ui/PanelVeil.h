#pragma once
#include "engine/object/Component.h"

class BasePanel;

// Why a panel is out of sight. Each reason counts for itself: the panel is seen again once none is left.
class PanelVeil final : public Component {
 public:
  enum Reason : unsigned {
    Flow = 1,        // `BasePanel::Hide`: it isn't needed now
    Suspension = 2,  // of its command, which sees to that: `OwnPanel`
    Debug = 4,
    Cover = 8  // another screen is in front: `Covered`, each of which counts
  };
  static void Set(BasePanel* panel, Reason reason, bool isHidden);
  static void ChangeCovers(BasePanel* panel, int by);

 private:
  friend class BasePanel;
  static PanelVeil& Of(GameObject& panel);

  unsigned reasons = 0;
  int covers = 0;
};
