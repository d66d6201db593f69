/*
 * Declares a panel whose buttons, prompt and status all follow from a single mode. SetMode is
 * where that mode changes, and the click listener covers both answer buttons.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/MeterSidePanel.h"

class ClickListener;

// Shows the offer of a wager on the tee, and then whether the player has accepted.
class HoleInOnePanel final : public MeterSidePanel {
 public:
  HoleInOnePanel() : MeterSidePanel(Side::Across) {}

  enum class Mode { None, Available, Accepted, Declined };  // None: faded out

  Mode GetMode() const { return mode; }
  void SetMode(Mode to);
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Created() override;

  // SetMode shows either the prompt or the status, depending on whether the offer is still open.
  Part<GameObject> prompt{this, "prompt"};
  Part<GameObject> status{this, "status"};
  Part<GameObject> statusAccepted{this, "statusAccepted"};
  Part<GameObject> statusDeclined{this, "statusDeclined"};
  Part<Button> buttonAccept{this, "buttonAccept"};
  Part<Button> buttonDecline{this, "buttonDecline"};
  Part<Label> labelAccepted{this, "labelAccepted"};
  Part<Label> labelDeclined{this, "labelDeclined"};
  Part<TweenAlpha> tweenAlpha{this, "tweenAlpha"};
  // As a new panel is already at None, SetMode(None) returns at once without a fade, and the first
  // other mode fades the panel in.
  Mode mode = Mode::None;
};

Ref<HoleInOnePanel> CreateHoleInOnePanel();
