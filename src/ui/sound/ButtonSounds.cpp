/*
 * Listens to interface clicks from its creation on, and lets SoundLogic play the sound if the
 * clicked object has a Button or Toggle.
 */
#include "ui/sound/ButtonSounds.h"

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/sound/SoundLogic.h"

void ButtonSounds::Created() { UiInput::OnClick().Add(this, &ButtonSounds::OnClick); }
void ButtonSounds::OnClick(GameObject* clicked) {
  if (clicked->Find<Button>() || clicked->Find<Toggle>()) SoundLogic::PlayClick();
}
