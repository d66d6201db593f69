/*
 * Limits a spin on reading and copies a shot's inputs.
 */
#include "play/shot/ShotParameters.h"

#include <algorithm>

float ShotParameters::SpinX() const { return std::clamp(spinX, -1.0F, 1.0F); }

std::shared_ptr<ShotParameters> ShotParameters::Clone() const {
  auto clone = std::make_shared<ShotParameters>();
  // The assignment reaches only the `ShotInputs` part, so `onUpdate` stays empty.
  static_cast<ShotInputs&>(*clone) = *this;
  return clone;
}
