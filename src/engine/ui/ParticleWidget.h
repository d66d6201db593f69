#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Widget.h"

// Shows the particles of its object on a panel. They begin in its middle.
class ParticleWidget final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  void Draw(UiCanvas& canvas) override;
  void LateUpdate() override;  // redraws the panel in every frame while particles are alive

 private:
  bool shown = false;
};
