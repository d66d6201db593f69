#pragma once
#include "ui/BasePanel.h"

// Base of the sections on a club's info screen, and of similar lists on other screens.
class CC_InfoBasePanel : public BasePanel {
 public:
  virtual void SetDefault() {}  // called whenever the section is shown
};
