#pragma once
#include <string>
#include <vector>

#include "engine/object/Component.h"

class BasePanel;

// Takes panels out of sight for pictures and tests, also those that open later: the debug commands "ui hide
// HeaderPanel", "ui show HeaderPanel", "ui hide all" and "ui show all". Their flows run on.
class PanelHider final : public Component {
 private:
  void Created() override;
  void LateUpdate() override;
  bool IsMeant(const BasePanel& panel) const;

  std::vector<std::string> hiddenDebugPanels;  // names of their objects, or all
  std::vector<Weak<BasePanel>> hidden;
};
