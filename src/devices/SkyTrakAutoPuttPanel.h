/*
 * Declares the panel that puts the offer to the player; it only shows the choice and leaves acting
 * on it to the caller.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "play/shot/GamePlayVars.h"
#include "ui/BasePanel.h"

class ClickListener;

// Offers to finish the hole for a number of strokes.
class SkyTrakAutoPuttPanel final : public BasePanel {
 public:
  void Init(const GamePlayVars::SkyTrakAutoPuttDef& offer, float distanceToPin);
  // Waits on both buttons together, so the caller must look at which one was clicked.
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Button> strokeButton{this, "strokeButton"}, tryPuttButton{this, "tryPuttButton"};
  Part<Label> distanceLabel{this, "distanceLabel"}, strokesLabel{this, "strokesLabel"};
};
Ref<SkyTrakAutoPuttPanel> CreateSkyTrakAutoPuttPanel();
