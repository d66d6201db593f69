#include "menu/TopHomeMenuPanel.h"

#include "core/strings/ZuzuStrings.h"
#include "devices/SwingDeviceManager.h"
#include "menu/MainMenuLogic.h"
#include "player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateNewMenuPanel, TopHomeMenuPanel, "TopHome/TopHomeMenuPanel", BaseWidth)

void TopHomeMenuPanel::ShowCards() {
  const bool isShootoutOn = MainMenuLogic::ShowdownActive();
  shootoutCard->gameObject->SetActive(isShootoutOn);
  clubCard->gameObject->SetActive(!isShootoutOn);
  clubFact->SetText(PlayerLogic::InCountryClub() ? PlayerLogic::CurrentPlayer()->countryClub
                                                 : ZuzuStrings::JoinAClub());
}
void TopHomeMenuPanel::CheckDevices() {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  for (GameObject* object : {&*dynamicMenuCardSection, playButton->gameObject, freeCreditsButton->gameObject}) {
    object->SetActive(!isDeviceMode);
  }
  swingDeviceCardSection->SetActive(isDeviceMode);
}
Ref<ClickListener> TopHomeMenuPanel::CreateClickListener() const {
  return ListenTo(storeCard, tournamentCard, shootoutCard, clubCard, freeCreditsButton, playButton);
}

Routine TopHomeMenuPanel::InAnimation() {
  gameObject->SetActive(true);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 10, PlayTween::Direction::Forward, true);
}
Routine TopHomeMenuPanel::OutAnimation() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -10, PlayTween::Direction::Forward, true);
  gameObject->SetActive(false);
}
