#include "play/game/putting/PracticePuttingGreenSpeedPanel.h"

#include "core/strings/EnumConverter.h"
#include "multiplayer/settings/GameModeSettings.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "state/game/GameLogic.h"

PANEL(CreatePracticePuttingGreenSpeedPanel, PracticePuttingGreenSpeedPanel, "Putting/PracticePuttingGreenSpeedPanel",
      BaseWidth)

static float ValueOfSpeed(GreenSpeed speed) { return GameModeSettings::GetGreenSpeedValue(NameOf(speed)); }

void PracticePuttingGreenSpeedPanel::Started() {
  for (int number = 0; number <= int(GreenSpeed::Faster); ++number) {
    if (GameLogic::IsGreenSpeedSupported(GreenSpeed(number), true)) greenSpeedOptions.push_back(GreenSpeed(number));
  }
  Select(currentIndex);
}

void PracticePuttingGreenSpeedPanel::Select(int index) {
  if (greenSpeedOptions.empty()) return;
  const int last = int(greenSpeedOptions.size()) - 1;
  currentIndex = std::clamp(index, 0, last);
  // It goes by the name that it shows, so that "Faster" is a second "Tournament".
  const GreenSpeed option = greenSpeedOptions[std::size_t(currentIndex)];
  selectedGreenSpeed = EnumConverter::StringToGreenSpeed(EnumConverter::GreenSpeedToString(option, false, false));
  nextButton->SetEnabled(currentIndex < last);
  prevButton->SetEnabled(currentIndex > 0);
  speedLabel->SetText(EnumConverter::GreenSpeedToStringWithValue(selectedGreenSpeed, false, false));
  const float fastest = ValueOfSpeed(std::ranges::max(greenSpeedOptions, {}, ValueOfSpeed));
  speedBar->SetValue(fastest > 0 ? ValueOfSpeed(selectedGreenSpeed) / fastest : 0);
}

Ref<ClickListener> PracticePuttingGreenSpeedPanel::CreateClickListener() const {
  return ListenTo(cancelButton, continueButton, nextButton, prevButton);
}
