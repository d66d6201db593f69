#pragma once
#include "ui/BasePanel.h"

// A section of a club's information screen, and the lists that are used there, too.
class CC_InfoBasePanel : public BasePanel {
 public:
  virtual void SetDefault() {}  // whenever the section comes to the front
};
