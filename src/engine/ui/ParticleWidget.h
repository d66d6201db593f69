#pragma once
#include "engine/draw/ParticleSystem.h"
#include "engine/ui/Widget.h"

// Shows the particles of its object on a panel. They begin in its middle.
class ParticleWidget final : public Widget {
 public:
  static constexpr bool fromTemplate = true;

  void Draw(UiCanvas& canvas) override;
  void LateUpdate() override;  // while some are alive the panel changes in every frame

 private:
  bool shown = false;
};
