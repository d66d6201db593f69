#pragma once
#include "engine/ui/Widget.h"

// A dashed line along its object's x axis, as long as the widget is wide.
class DashedLine final : public Widget {
 public:
  void Draw(UiCanvas& canvas) override;
};
