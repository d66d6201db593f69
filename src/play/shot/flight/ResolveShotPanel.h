#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/motion/Tweens.h"
#include "play/shot/MeterSidePanel.h"

// Shows during the flight how far the ball has come, and how far it is from the hole.
class ResolveShotPanel final : public MeterSidePanel {
 public:
  ResolveShotPanel() : MeterSidePanel(Side::Across) {}

  bool isFTE = false;  // a training shot; set before the first frame

  enum class Measure { Shot, ToTarget };
  struct Reading {
    std::string distance, units;
  };
  Reading GetDistanceAndUnits(float feet, Measure measure) const;

 private:
  void Started() override;
  void Update() override;
  void Refresh();
  void CheckIfDistanceIsShown();
  void LeaveBreadcrumb(int step) const;
  bool CountsInFeet(Measure measure) const;

  Part<TweenPosition> shotSlide{this, "shotSlide"};
  Part<GameObject> holeDistanceGO{this, "holeDistanceGO"};
  Part<Label> shotDistancePrefixLabel{this, "shotDistancePrefixLabel"};
  Part<Label> shotDistanceLabel{this, "shotDistanceLabel"};
  Part<Label> shotDistanceUnitsLabel{this, "shotDistanceUnitsLabel"};
  Part<Label> distanceToHolePrefix{this, "distanceToHolePrefix"};
  Part<Label> distanceToHoleLabel{this, "distanceToHoleLabel"};
  Part<Label> distanceToHoleUnitsLabel{this, "distanceToHoleUnitsLabel"};
  bool isStarting = true;
};

Ref<ResolveShotPanel> CreateResolveShotPanel();
