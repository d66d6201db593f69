/*
 * Fills the rows of statistics and colours the difference from the equipped item: green if the
 * shown item is better, red if it is worse. Each Init ends with the comparison off, so whoever
 * creates a row must turn it on afterwards. The trajectory row only puts two texts side by side,
 * without judging them.
 */
#include "shop/store/card/AttributeRows.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "play/texts/UnitHelper.h"
#include "shop/store/TopShopLogic.h"
#include "ui/look/ColorLogic.h"

static void ShowBetterOrWorse(Label& value, Sprite& arrow, bool isWorse) {
  const Color color = isWorse ? ColorLogic::Red : ColorLogic::Green;
  value.SetColor(color);
  arrow.SetColor(color);
  arrow.SetName(isWorse ? "menu-left" : "menu-right");
}

void PrimaryAttributeEntry::Init(const std::string& name, float itemValue, float equippedValue) {
  // Must come before InitWithDivider shows the divider again.
  dividerSprite->SetActive(false);
  InitAttribute(name, ToText(itemValue), itemValue - equippedValue);
}
void PrimaryAttributeEntry::InitWithDivider(const std::string& name, float itemValue, float equippedValue) {
  Init(name, itemValue, equippedValue);
  dividerSprite->SetActive(true);
}
void PrimaryAttributeEntry::InitDistance(const std::string& name, const std::string& yards, float longestInBag) {
  using UnitHelper::YardsInMainUnit;
  // Takes the upper end of a range: in "250-270" the dash is at 3, so the text from 4 on is "270".
  // In "250" there is no dash, and npos + 1 wraps to 0, which keeps the whole text. Text that
  // isn't a number counts as 0.
  const float longest = FromText<float>(yards.substr(yards.rfind('-') + 1)).value_or(0);
  dividerSprite->SetActive(true);
  // Both distances are converted before the subtraction, so that the difference is in the main
  // unit too.
  InitAttribute(name, UnitHelper::GetDistanceAvg(yards), YardsInMainUnit(longest) - YardsInMainUnit(longestInBag));
}

void PrimaryAttributeEntry::InitAttribute(const std::string& name, const std::string& value, float difference) {
  attributeName->SetText(name);
  attributeValue->SetText(value);
  comparisonSection->SetActive(difference != 0);
  comparisonValue->SetText(ToText(difference, "N1"));
  // The sign decides: 92 against an equipped 95 gives -3, which is red.
  ShowBetterOrWorse(*comparisonValue, *comparisonValueIndicator, difference < 0);
  ComparisonOff();
}

void PrimaryAttributeEntry::ShowComparison(bool show) {
  comparisonValue->gameObject->SetActive(show);
  comparisonValueIndicator->gameObject->SetActive(show);
}

// Negative values count as 0 here, so that a statistic that doesn't apply becomes an empty bar.
// With -1 against 40, the values are 0 and 40, and the equipped item is better.
void SecondaryAttributeEntry::SetValues(float itemValue, float equippedItemValue) {
  ownValue = std::max(itemValue, 0.F);
  equippedValue = std::max(equippedItemValue, 0.F);
  isBetterValue = equippedValue > ownValue;
}

void SecondaryAttributeEntry::Init(const std::string& attributeName, float itemValue, float equippedItemValue) {
  SetValues(itemValue, equippedItemValue);

  statLabel->SetText(attributeName);
  // Tests the raw argument, because ownValue can no longer be negative.
  statValue->SetText(itemValue < 0 ? StringTable::GetExpandedString("NA") : ToText(itemValue));
  attributeSlider->SetValue(TopShopLogic::ClampSpecSlider(ownValue));
  // Both bars get the equipped value; ShowComparison later shows just one of them.
  betterValueSlider->SetValue(TopShopLogic::ClampSpecSlider(equippedValue));
  worseValueSlider->SetValue(TopShopLogic::ClampSpecSlider(equippedValue));

  comparisonSection->SetActive(equippedValue != ownValue);
  comparisonValue->SetText(ToText(std::abs(equippedValue - ownValue), "N1"));
  // A better equipped item means that the shown one is worse: 60 against 75 shows 15 in red.
  ShowBetterOrWorse(*comparisonValue, *comparisonIndicator, isBetterValue);
  ComparisonOff();
}

// The shorter bar lies over the longer one, so that the difference stands out in its colour.
void SecondaryAttributeEntry::ShowComparison(bool show) {
  comparisonValue->gameObject->SetActive(show);
  comparisonIndicator->gameObject->SetActive(show);
  betterValueSlider->gameObject->SetActive(show && isBetterValue);
  worseValueSlider->gameObject->SetActive(show && !isBetterValue);
  attributeFill->SetColor(show && !isBetterValue ? ColorLogic::Green : ColorLogic::UIBlue);
}

void TrajectoryAttributeEntry::Init(const std::string& itemValue, const std::string& equippedValue) {
  attributeValue->SetText(LocalizationLogic::TrajectoryString(itemValue));
  comparisonValue->SetText(LocalizationLogic::TrajectoryString(equippedValue));
  ComparisonOff();
}
