/*
 * Connects sliders to a volume in two ways. The first kind writes each change straight to its
 * option and follows changes made elsewhere; the second keeps its value to itself and ties it to a
 * mute switch.
 */
#include "options/selectors/OptionSelectorSlider.h"

#include "engine/data/Conversion.h"

void OptionSelectorSlider::Init(FloatOption& option) {
  // Only a pointer is kept, so the option must outlive the row.
  dataSource = &option;
  Show();
  slider->onChange.Add(this, [this](ProgressBar* bar) { dataSource->Set(bar->Value()); });
  option.onChange.Add(this, &OptionSelectorSlider::Show);
}
void OptionSelectorSlider::Show() {
  // Set quietly, or the slider would write the value back to the option that has just reported it.
  slider->SetQuietly(dataSource->Get());
  if (valueLabel) valueLabel->SetText(ToText(slider->Value(), "P0"));
}

void OptionSelectorDesktopSlider::Created() {
  muteToggle->onChange.Add(this, &OptionSelectorDesktopSlider::OnToggleChange);
  slider->onChange.Add(this, &OptionSelectorDesktopSlider::OnSliderChange);
  slider->onThumbReleased.Add(this, &OptionSelectorDesktopSlider::OnThumbReleased);
}
void OptionSelectorDesktopSlider::Init(const std::string& name, float start) {
  optionLabel->SetText(name);
  slider->SetQuietly(start);
  muteToggle->Set(start != 0, Toggle::Notify::No);
  // A row that starts at 0 has no earlier volume, so unmuting goes to 1.
  unMuteValue = start > 0 ? start : 1;
}
void OptionSelectorDesktopSlider::OnToggleChange(Toggle* toggle) {
  // Acts only if switch and slider disagree, which ends the circle between the two handlers.
  // Dragging to 0 turns the switch off, and this then finds both at "muted".
  if (toggle->Value() != (Value() != 0)) slider->SetValue(toggle->Value() ? unMuteValue : 0);
}
void OptionSelectorDesktopSlider::OnSliderChange(ProgressBar* bar) { muteToggle->Set(bar->Value() != 0); }
void OptionSelectorDesktopSlider::OnThumbReleased(Slider* released) {
  // A release at 0 is not stored: after releases at 0.6 and then at 0, unmuting returns to 0.6.
  if (released->Value() > 0) unMuteValue = released->Value();
}
