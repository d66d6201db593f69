#include "multiplayer/hud/MPHUDPanel.h"

#include "account/session/SessionLogic.h"
#include "core/util/JexUtilities.h"
#include "options/sound/Volumes.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/game/GameLogic.h"
#include "play/game/GameSession.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

Ref<ClickListener> MPHUDPanel::CreateClickListener() const { return ListenTo(notebookButton); }

void MPHUDPanel::SetupNotebook() {
  notebookButton->gameObject->SetActive(SessionLogic::ActivePlayer()->ownsCourseNotebook &&
                                        !GameLogic::IsVelMoraGame());
}

void MPHUDPanel::TellOfTurn() {
  if (!GameLogic::IsLocalPlayerActive()) return;
  JexUtilities::Vibrate();
  audioClip->SetVolume(SoundLogic::SFXVolume());
  audioClip->Play();
}

void MPHUDPanel::BeginShotSetup() {
  EndShotSetup();
  followed = GameLogic::Game().activePlayerGameSession;
  followed->swingMeterParameters->onUpdate.Add(this, &MPHUDPanel::OnSwingMeterUpdate);
}

void MPHUDPanel::EndShotSetup() {
  if (followed) followed->swingMeterParameters->onUpdate.RemoveAll(this);
  followed = nullptr;
}

void MPHUDPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  using enum SwingMeterParameters::EventFlags;
  static constexpr int puttPreview = 215;  // the button makes way for it
  if (flags & (PuttViewStart | PuttViewTerminate)) notebookButton->SetEnabled(false);
  if (flags & PuttViewEnd) notebookButton->SetEnabled(true);
  if (flags & PreviewStart) PlayTweenHelper::PlayTweenGroup(panelTween, puttPreview, true);
  if (flags & PreviewComplete) PlayTweenHelper::PlayTweenGroup(panelTween, -puttPreview, true);
}
