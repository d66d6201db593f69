#pragma once
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class UnsavedChangesPanel final : public BasePanel {
 public:
  Part<GameObject> yesButton{this, "yesButton"};
  Part<GameObject> cancelButton{this, "cancelButton"};
  Part<GameObject> exitButton{this, "exitButton"};
};

Ref<UnsavedChangesPanel> CreateUnsavedChangesPanel();
