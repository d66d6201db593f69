#pragma once
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class LowMemoryWarningPanel final : public BasePanel {
 public:
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }

 private:
  Part<Button> closeButton{this, "closeButton"};
};

Ref<LowMemoryWarningPanel> CreateLowMemoryWarningPanel();
