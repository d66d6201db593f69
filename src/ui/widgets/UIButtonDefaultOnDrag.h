#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/touch/PointerEvents.h"

// Keeps the look of its button still while something is dragged over it. Nothing in the game uses it yet.
class UIButtonDefaultOnDrag final : public Component {
  void Created() override {
    PointerEvents::Of(gameObject)->onDragOver.Add(this, [this](GameObject*, GameObject*) {
      if (auto* button = gameObject->Find<Button>()) button->SetState(button->Shown(), true);
    });
  }
};
