#include "options/ButtonSounds.h"

#include "engine/sound/SoundSource.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/UiInput.h"
#include "options/SoundLogic.h"

void ButtonSounds::Created() {
  UiSounds::SetVolume(SoundLogic::SFXVolume());
  UiInput::OnClick().Add(this, &ButtonSounds::OnClick);
}
void ButtonSounds::OnClick(GameObject* clicked) {
  if (clicked->Find<Button>() || clicked->Find<Toggle>()) SoundLogic::PlayClick();
}
