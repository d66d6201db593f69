/*
 * Declares the popup that ScratcherCommand shows after a winning card and closes on the player's
 * click.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;

// Popup with the coins won from a scratch card.
class ScratchPopupPanel final : public BasePanel {
 public:
  // `matchMade` chooses the display, while `count` is written to the label in both cases.
  void Init(bool matchMade, int count);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<GameObject> winDisplay{this, "winDisplay"};
  Part<GameObject> loseDisplay{this, "loseDisplay"};
  Part<Label> labelQuantity{this, "labelQuantity"};
  Part<Button> closeButton{this, "closeButton"};
};

Ref<ScratchPopupPanel> CreateScratchPopupPanel();
