#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// A row with one statistic of a piece of gear. After an upgrade it also shows the previous value.
class GearAttribute final : public TemplateParts {
 public:
  Part<Label> description{this, "description"};
  Part<Label> currentValue{this, "currentValue"};
  Part<Label> oldValue{this, "oldValue", Optional};
  Value<Color> currentValueColor{this, "currentValueColor", Color{1, 1, 1, 1}};
  Value<Color> upgradeValueColor{this, "upgradeValueColor", Color{0.22352941F, 0.3019608F, 0.36862746F, 1}};

  void Set(const std::string& label, double value);
  void SetUpgrade(const std::string& label, double value, double old);
  void SetHidden();               // hides the labels
  void ShowAttribute(bool show);  // shows or hides the whole row

  void SetDescription(const std::string& text);
  void SetValue(const std::string& label, double value);  // rounded up
  void SetOldValue(const std::string& label, double value);
  void SetNormalColor() { currentValue->SetColor(currentValueColor); }
  void SetUpgradeColor() { currentValue->SetColor(upgradeValueColor); }
  void ShowOldValue();
  void HideOldValue();
  static std::string PercentageString(const std::string& label);
};
