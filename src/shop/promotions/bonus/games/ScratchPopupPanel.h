#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;

// Names the coins that a scratch card has brought.
class ScratchPopupPanel final : public BasePanel {
 public:
  void Init(bool matchMade, int count);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<GameObject> winDisplay{this, "winDisplay"};
  Part<GameObject> loseDisplay{this, "loseDisplay"};
  Part<Label> labelQuantity{this, "labelQuantity"};
  Part<Button> closeButton{this, "closeButton"};
};

Ref<ScratchPopupPanel> CreateScratchPopupPanel();
