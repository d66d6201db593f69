#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "ui/tweens/DynamicColorTween.h"

// Tints all parts that show whether an item is owned, rented or for sale.
class ItemStateColor final : public TemplateParts {
 public:
  void ChangeColor(const Color& color) {
    for (const auto& tween : allColorTweens) {
      if (tween) tween->ChangeColor(color);
    }
  }

 private:
  PartList<DynamicColorTween> allColorTweens{this, "allColorTweens"};
};
