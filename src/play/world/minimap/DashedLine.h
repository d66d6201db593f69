#pragma once
#include "engine/ui/Widget.h"

// Dashes from its object along that object's x, for as long as the widget is wide.
class DashedLine final : public Widget {
 public:
  void Draw(UiCanvas& canvas) override;
};
