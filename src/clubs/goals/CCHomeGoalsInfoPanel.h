/*
 * Holds the choice of whether the panel should keep opening by itself. Init has to run first,
 * because ShouldShowAgain looks at what it made visible.
 */
#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// Explains the goals of a club.
class CCHomeGoalsInfoPanel final : public BasePanel {
 public:
  void Init(bool comesByItself) { showAgainParent->SetActive(comesByItself); }
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton); }
  // A hidden choice gives false, so reading the panel on request can't undo an earlier opt-out.
  // The toggle is inverted: when it is on, the answer is also false.
  bool ShouldShowAgain() const { return showAgainParent->IsActive() && !showAgainToggle->Value(); }

 private:
  Part<GameObject> showAgainParent{this, "showAgainParent"};
  Part<Toggle> showAgainToggle{this, "showAgainToggle"};  // on: don't show again
  Part<Button> closeButton{this, "closeButton"};
};

Ref<CCHomeGoalsInfoPanel> CreateCCHomeGoalsInfoPanel();
