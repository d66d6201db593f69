/*
 * Lets the player step through the offered green speeds. Init picks the start, and each later step
 * goes through Select, which keeps index, speed, buttons, label and bar in agreement.
 */
#include "play/game/putting/PracticePuttingGreenSpeedPanel.h"

#include "core/strings/EnumConverter.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "play/game/select/TeeOffChoices.h"

PANEL(CreatePracticePuttingGreenSpeedPanel, PracticePuttingGreenSpeedPanel, "Putting/PracticePuttingGreenSpeedPanel",
      BaseWidth)

static float ValueOfSpeed(GreenSpeed speed) { return GameModeSettings::GetGreenSpeedValue(NameOf(speed)); }

void PracticePuttingGreenSpeedPanel::Init(float speed) {
  greenSpeedOptions = TeeOffChoices::OfferedGreens(/*isPractice=*/true);
  // Finds the offered speed closest to the current one: with values 8, 10 and 12, a speed of 10.9
  // is 2.9, 0.9 and 1.1 away, which gives index 1. On a tie the earlier one wins. An empty list
  // gives index 0, and Select then returns at once.
  const auto nearest = std::ranges::min_element(
      greenSpeedOptions, {}, [speed](GreenSpeed offered) { return std::abs(ValueOfSpeed(offered) - speed); });
  Select(int(nearest - greenSpeedOptions.begin()));
}

void PracticePuttingGreenSpeedPanel::Select(int index) {
  if (greenSpeedOptions.empty()) return;
  const int last = int(greenSpeedOptions.size()) - 1;
  currentIndex = std::clamp(index, 0, last);
  selectedGreenSpeed = greenSpeedOptions[std::size_t(currentIndex)];
  nextButton->SetEnabled(currentIndex < last);
  prevButton->SetEnabled(currentIndex > 0);
  speedLabel->SetText(EnumConverter::GreenSpeedToStringWithValue(selectedGreenSpeed, false, false));
  // The last entry is taken as the fastest, so the list must run from slow to fast for the bar to
  // stay within 0 and 1. With 10 chosen out of at most 12 it shows about 0.83.
  const float fastest = ValueOfSpeed(greenSpeedOptions.back());
  speedBar->SetValue(fastest > 0 ? ValueOfSpeed(selectedGreenSpeed) / fastest : 0);
}

Ref<ClickListener> PracticePuttingGreenSpeedPanel::CreateClickListener() const {
  return ListenTo(cancelButton, continueButton, nextButton, prevButton);
}
