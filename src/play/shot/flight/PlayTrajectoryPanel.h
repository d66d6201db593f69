#pragma once
#include "engine/ui/controls/Button.h"
#include "play/shot/MeterSidePanel.h"

// The button that makes the ball's flight pass faster for as long as it is held.
class PlayTrajectoryPanel final : public MeterSidePanel {
 public:
  PlayTrajectoryPanel() : MeterSidePanel(Side::WithTheMeter) {}

  Part<Button> accelerateButton{this, "accelerateButton"};

 private:
  void Created() override;
};

Ref<PlayTrajectoryPanel> CreatePlayTrajectoryPanel();
