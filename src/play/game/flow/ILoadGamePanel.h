#pragma once
#include <functional>

#include "ui/BasePanel.h"

// A screen that stays up while a game with others loads. The loader closes and destroys it.
class ILoadGamePanel : public BasePanel {
 public:
  virtual void ClosePanel(std::function<void()> onClosed) = 0;  // calls back when its animation has ended
};
