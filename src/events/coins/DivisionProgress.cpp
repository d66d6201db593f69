/*
 * Shows a division by looking up its entry in the configuration and setting notches, sliders and
 * labels from that one entry.
 */
#include "events/coins/DivisionProgress.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/ZuzuStrings.h"

void DivisionProgress::SetDivisionProgress(std::int32_t division) {
  using Setup = MobileConfig::ProgressSetting::LabelSetup;
  const auto& settings = MobileConfigRepository::Vars().softCurrency.progressSettings;
  const auto found = std::ranges::find(settings, division, &MobileConfig::ProgressSetting::division);
  // A division that isn't configured gets a default setting, so every part is still overwritten
  // and nothing stays from an earlier call.
  const MobileConfig::ProgressSetting setting = found == settings.end() ? MobileConfig::ProgressSetting() : *found;

  // With a notch value of 3, the notches at 0, 1 and 2 are on and the rest off.
  for (std::size_t i = 0; i < divisionNotches.size(); ++i) divisionNotches[i]->SetActive(int(i) < setting.notch);
  sliderDivisionProgress->SetValue(setting.divisionSlider);
  sliderLabelProgress->SetValue(setting.labelSlider);

  const Setup setup = setting.labelSetup;
  const bool slides = setup == Setup::SlidingRight || setup == Setup::SlidingOnly;
  // The name appears in at most one of the three labels. Unless it takes the right one, that label
  // shows the diamond.
  labelDivisionLeft->SetText(setup == Setup::LeftRight ? setting.divisionName : "");
  labelDivsionSliding->SetText(slides ? setting.divisionName : "");
  labelDivsionRight->SetText(setup == Setup::RightOnly ? setting.divisionName : ZuzuStrings::DiamondI());
}
