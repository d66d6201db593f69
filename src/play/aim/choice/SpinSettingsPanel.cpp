/*
 * Ties a slider to the vertical spin of the active shot in both directions. Slider changes go to
 * the shot, which notifies its listeners; OnUpdate then brings the slider in line with the shot.
 * Held buttons only move the slider, so they take the same path. Init must run before the panel's
 * first change, since it fetches the shot.
 */
#include "play/aim/choice/SpinSettingsPanel.h"

#include "core/util/MathHelper.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/choice/ChoiceSheet.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/ClickListener.h"

PANEL(CreateSpinSettingsPanel, SpinSettingsPanel, "SpinSettingsPanel", BaseWidth)

void SpinSettingsPanel::Created() {
  const bool isWide = MathHelper::DoWeNeedBiggerPanels();
  smallerPanel->gameObject->SetActive(!isWide);
  biggerPanel->gameObject->SetActive(isWide);
  controls = isWide ? biggerPanel : smallerPanel;
}

void SpinSettingsPanel::Init() {
  shot = GameLogic::ActiveSession().shotParameters;
  shot->onUpdate.Add(this, &SpinSettingsPanel::OnUpdate);
  // Called by hand to show the current spin, before the slider's own listener is attached below.
  OnUpdate(*shot, ShotParameters::EventFlags::SpinY);
  ChoiceSheet::KeepKeys(this);
  controls->spinSlider->onChange.Add(this, &SpinSettingsPanel::OnSliderValueChange);
  for (const auto* button : {&controls->lessSpinButton, &controls->moreSpinButton}) {
    PointerEvents::Of((*button)->gameObject)->onPress.Add(this, &SpinSettingsPanel::OnPress);
  }
}
void SpinSettingsPanel::Destroyed() {
  // The shot is shared and can outlive the panel, so the subscription is taken back. It is null if
  // Init never ran.
  if (shot) shot->onUpdate.RemoveAll(this);
}

Ref<ClickListener> SpinSettingsPanel::CreateClickListener() const {
  return ListenTo(closeCollider, controls->closeButton);
}

void SpinSettingsPanel::OnPress(GameObject* button, bool isPressed) {
  if (!isPressed) {
    lessSpinPressed = moreSpinPressed = false;
  } else {
    (button == controls->lessSpinButton->gameObject ? lessSpinPressed : moreSpinPressed) = true;
  }
}

void SpinSettingsPanel::Update() {
  constexpr float step = 0.01F;
  if (Clock::RealTime() < nextClick) return;
  // Limits a held button to one step per interval: 0.03 s allows at most 33 steps a second, so
  // going from 0 to 1 takes 3 s or more.
  nextClick = Clock::RealTime() + clickInterval;
  if (!lessSpinPressed && !moreSpinPressed) return;
  controls->spinSlider->SetValue(controls->spinSlider->Value() + (lessSpinPressed ? step : -step));
}

void SpinSettingsPanel::OnSliderValueChange(ProgressBar* slider) {
  shot->SetSpinY(-slider->Value());
  shot->NotifyChanges(ShotParameters::EventFlags::SpinY);
}

void SpinSettingsPanel::OnUpdate(const ShotParameters&, int flags) {
  if (!(flags & ShotParameters::EventFlags::SpinY)) return;
  // Maps spin 1 to 0, spin 0 to 0.5 and spin -1 to 1.
  controls->spinSlider->SetQuietly((1 - shot->spinY) / 2);
  smallerPanel->spinSlider->gameObject->SetActive(GameLogic::AllowSpin());
}
