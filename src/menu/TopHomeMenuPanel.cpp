/*
 * Shows the middle of the home screen in one of two layouts: play button, free credits and cards,
 * or the card for a swing device. CheckDevices() switches between them, and the owner must then
 * ask for a new click listener, since that depends on the mode as well.
 */
#include "menu/TopHomeMenuPanel.h"

#include "engine/ui/touch/UiFocus.h"
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"
#include "shop/promotions/TopHomeMenuBillboard.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

TopHomeMenuPanel::TopHomeMenuPanel() = default;
TopHomeMenuPanel::~TopHomeMenuPanel() = default;

PANEL(CreateNewMenuPanel, TopHomeMenuPanel, "TopHome/TopHomeMenuPanel", BaseWidth)

void TopHomeMenuPanel::CheckDevices() {
  const bool isDeviceMode = SwingDeviceManager::IsDeviceMode();
  // These and the swing device's card are set to opposite states, so the two layouts never show
  // together.
  for (GameObject* object : {&*dynamicMenuCardSection, playButton->gameObject, freeCreditsButton->gameObject}) {
    object->SetActive(!isDeviceMode);
  }
  swingDeviceCardSection->SetActive(isDeviceMode);
}
Ref<ClickListener> TopHomeMenuPanel::CreateClickListener() const {
  // The swing device's card handles its own clicks. The listener is only for the back key.
  return SwingDeviceManager::IsDeviceMode() ? ListenTo(swingDeviceCardSection)
                                            : ListenTo(freeCreditsButton, playButton);
}

Routine TopHomeMenuPanel::InAnimation() {
  gameObject->SetActive(true);
  // Set after activation, when the play button can be on screen.
  UiFocus::SetFirstFocus(playButton->gameObject);
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, 10, PlayTween::Direction::Forward, true);
}
Routine TopHomeMenuPanel::OutAnimation() {
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, -10, PlayTween::Direction::Forward, true);
  // Reached only if the animation isn't stopped; a stopped one leaves the panel active for the
  // InAnimation() that replaces it.
  gameObject->SetActive(false);
}
