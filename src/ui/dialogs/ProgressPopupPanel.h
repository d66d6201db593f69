#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Explains in detail what the player is waiting for. Nothing in the game uses it yet.
class ProgressPopupPanel final : public BasePanel {
 public:
  Event<void()> onCancel;
  Part<Label> title{this, "title"};
  Part<Label> description{this, "description"};

  void Init(bool showCancelButton);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(buttonCancel); }

 private:
  Part<Button> buttonCancel{this, "buttonCancel"};
};

Ref<ProgressPopupPanel> CreateProgressPopupPanel();
