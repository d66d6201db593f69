/*
 * Fills one row that shows a gear statistic, in one of two complete states. Set and SetUpgrade
 * each write the label, value, colour and visibility of the old value, so a row can go from one
 * state to the other and keep nothing stale. SetHidden switches off the labels themselves, while
 * ShowAttribute switches their parent object, so showing the parent again doesn't bring hidden
 * labels back.
 */
#include "shop/gear/GearAttribute.h"

#include <cmath>

#include "engine/data/Format.h"
#include "shop/gear/GearLogic.h"

void GearAttribute::Set(const std::string& label, double value) {
  HideOldValue();
  SetDescription(label);
  SetValue(label, value);
  SetNormalColor();
}
void GearAttribute::SetUpgrade(const std::string& label, double value, double old) {
  SetOldValue(label, old);
  SetValue(label, value);
  SetDescription(label);
  SetUpgradeColor();
  ShowOldValue();
}
void GearAttribute::SetHidden() {
  description->gameObject->SetActive(false);
  currentValue->gameObject->SetActive(false);
  HideOldValue();
}
void GearAttribute::ShowAttribute(bool show) { description->gameObject->Parent()->SetActive(show); }

void GearAttribute::SetDescription(const std::string& text) {
  description->SetText(text);
  description->gameObject->SetActive(true);
}
void GearAttribute::SetValue(const std::string& label, double value) {
  constexpr double roundingNoise = 1e-9;  // error of a product that should be a whole number
  // Without the subtraction, 100 * 0.07, which is 7.000000000000001 as a double, would show as 8.
  // With it the row shows 7, while 7.2 still becomes 8.
  const auto whole = std::int64_t(std::ceil(value - roundingNoise));
  currentValue->SetText(Format("+{0}{1}", {whole, PercentageString(label)}));
  currentValue->gameObject->SetActive(true);
}
void GearAttribute::SetOldValue(const std::string& label, double value) {
  if (oldValue) oldValue->SetText(Format("+{0}{1}", {value, PercentageString(label)}));
}
void GearAttribute::ShowOldValue() {
  if (oldValue) oldValue->gameObject->SetActive(true);
}
void GearAttribute::HideOldValue() {
  if (oldValue) oldValue->gameObject->SetActive(false);
}
std::string GearAttribute::PercentageString(const std::string& label) {
  return GearLogic::IsAttributePercentage(label) ? "%" : "";
}
