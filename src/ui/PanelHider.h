#pragma once
#include <string>
#include <vector>

#include "engine/object/Component.h"

class BasePanel;

// Hides panels for screenshots and tests, including panels that open later. The debug commands are "ui hide
// HeaderPanel", "ui show HeaderPanel", "ui hide all" and "ui show all".
class PanelHider final : public Component {
 private:
  void Created() override;
  void LateUpdate() override;
  bool IsMeant(const BasePanel& panel) const;

  std::vector<std::string> hiddenDebugPanels;  // object names, or "all"
  std::vector<Weak<BasePanel>> hidden;
};
