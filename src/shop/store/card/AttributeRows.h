#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

// The rows of an item's statistics. Each can also show how the item differs from the one that is equipped.

// A row with a large number.
class PrimaryAttributeEntry final : public TemplateParts {
 public:
  void Init(const std::string& name, float itemValue, float equippedValue);
  void InitWithDivider(const std::string& name, float itemValue, float equippedValue);
  void InitDistance(const std::string& name, const std::string& yards, float longestInBag);  // "250" or "250-270"
  void ComparisonOn() { ShowComparison(true); }
  void ComparisonOff() { ShowComparison(false); }

 private:
  void InitAttribute(const std::string& name, const std::string& value, float difference);
  void ShowComparison(bool show);

  Part<GameObject> comparisonSection{this, "comparisonSection"};
  Part<Label> attributeName{this, "attributeName"};
  Part<Label> attributeValue{this, "attributeValue"};
  Part<Label> comparisonValue{this, "comparisonValue"};
  Part<Sprite> comparisonValueIndicator{this, "comparisonValueIndicator"};
  Part<GameObject> dividerSprite{this, "dividerSprite"};
};

// A row with a bar.
class SecondaryAttributeEntry final : public TemplateParts {
 public:
  void Init(const std::string& attributeName, float itemValue, float equippedItemValue);  // below 0: doesn't apply
  void SetValues(float itemValue, float equippedItemValue);                               // doesn't update the display
  void ComparisonOn() { ShowComparison(true); }
  void ComparisonOff() { ShowComparison(false); }

 private:
  void ShowComparison(bool show);

  Part<GameObject> comparisonSection{this, "comparisonSection"};
  Part<Label> statLabel{this, "statLabel"};
  Part<Label> statValue{this, "statValue"};
  Part<Label> comparisonValue{this, "comparisonValue"};
  Part<Sprite> comparisonIndicator{this, "comparisonIndicator"};
  Part<ProgressBar> attributeSlider{this, "attributeSlider"};
  Part<Sprite> attributeFill{this, "attributeFill"};
  Part<ProgressBar> worseValueSlider{this, "worseValueSlider"};  // the equipped item's value, if worse
  Part<ProgressBar> betterValueSlider{this, "betterValueSlider"};
  float ownValue = 0, equippedValue = 0;
  bool isBetterValue = false;  // the equipped item is better
};

class TrajectoryAttributeEntry final : public TemplateParts {
 public:
  void Init(const std::string& itemValue, const std::string& equippedValue);
  void ComparisonOn() { comparisonParent->SetActive(true); }
  void ComparisonOff() { comparisonParent->SetActive(false); }

 private:
  Part<GameObject> comparisonParent{this, "comparisonParent"};
  Part<Label> attributeValue{this, "attributeValue"};
  Part<Label> comparisonValue{this, "comparisonValue"};
};
