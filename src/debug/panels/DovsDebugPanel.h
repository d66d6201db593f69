#pragma once
#include <vector>

#include "core/commands/CommandHook.h"
#include "engine/object/Component.h"

class ScrollView;

// The command "dov" opens a window that changes how the lists on the screen are dragged.
class DovsDebugPanel final : public Component {
 public:
  void ToggleVisibility();

 private:
  void Created() override;
  void Reconnect();
  void Draw();
  void DrawChoice();
  void DrawSettings(ScrollView& view);

  std::vector<Weak<ScrollView>> allScrollViews;  // as they were when the window opened
  int currentScrollViewIndex = 0;
  bool show = false;
};
