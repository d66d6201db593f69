#pragma once
#include <vector>

#include "engine/object/Component.h"

class BasePanel;

// Takes panels out of sight for pictures and tests: the debug commands "ui hide HeaderPanel", "ui show HeaderPanel" and
// "ui hide all". Their flows run on.
class PanelHider final : public Component {
 private:
  void Created() override;
  void Hide(const std::string& key);  // the name of a panel's object, or all
  void Show(const std::string& key);

  std::vector<Weak<BasePanel>> hiddenDebugPanels;
};
