#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

struct ShotParameters;

// The sign at the aim's marker: how far it is from the ball, and how much higher or lower.
class AimSign final : public TemplateParts {
 public:
  void Show(const ShotParameters& shot);

 private:
  void UpdateDistance(const ShotParameters& shot);
  void UpdateElevation(const ShotParameters& shot);

  Part<Label> distanceLabel{this, "distanceLabel"}, distanceUnitLabel{this, "distanceUnitLabel"};
  Part<Label> elevationLabel{this, "elevationLabel"}, elevationUnitLabel{this, "elevationUnitLabel"};
  Part<GameObject> elevationUpArrowSprite{this, "elevationUpArrowSprite"};
  Part<GameObject> elevationDownArrowSprite{this, "elevationDownArrowSprite"};
};
