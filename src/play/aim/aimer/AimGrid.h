#pragma once
#include "engine/ui/templates/TemplateParts.h"

// Lines over the ground, coloured by their height, with dots that run downhill on them.
class AimGrid : public TemplateParts {
 public:
  enum class PipDirection { LeftRight, UpDown };
  PipDirection CurrentPipDirection() const;
  void SetPipDirection(PipDirection direction);
  bool PipsVisible() const;
  void SetPipsVisible(bool visible);
  float Alpha() const;
  void SetAlpha(float alpha);
  void SetVisible(bool visible);
};
