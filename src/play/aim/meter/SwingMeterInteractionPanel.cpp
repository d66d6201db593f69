#include "play/aim/meter/SwingMeterInteractionPanel.h"

#include "core/util/MathHelper.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "play/aim/meter/PullSlider.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/meter/SwingMeterRules.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEMode.h"

PANEL(CreateSwingMeterInteractionPanel, SwingMeterInteractionPanel, "SwingMeterInteractionPanel", BaseWidth)

void SwingMeterInteractionPanel::Created() {
  const bool isPhone = MathHelper::DoWeNeedBiggerPanels();
  sliderTablet->gameObject->SetActive(!isPhone);
  sliderPhone->gameObject->SetActive(isPhone);
  slider = isPhone ? sliderPhone : sliderTablet;
}

void SwingMeterInteractionPanel::Init(SwingMeterPanel* meterPanel) {
  swingMeterPanel = meterPanel;
  shot = GameLogic::ActiveSession().shotParameters;
  meter = GameLogic::ActiveSession().swingMeterParameters;

  OptionsLogic::OnSwingMeterChange->Add(this, &SwingMeterInteractionPanel::PositionSwingMeter);
  OptionsLogic::OnExpandedUIChange->Add(this, &SwingMeterInteractionPanel::OnExpandedUIChange);
  PositionSwingMeter(OptionsLogic::Options().swingMeterOption.Get());
  OnExpandedUIChange(FTEStatusManager::IsFTE() || OptionsLogic::ExpandedUI());

  PointerEvents* touches = PointerEvents::Of(slider->track);
  touches->onPress.Add(this, &SwingMeterInteractionPanel::OnPress);
  touches->onDrag.Add(this, &SwingMeterInteractionPanel::OnDrag);
  touches->onDragEnd.Add(this, &SwingMeterInteractionPanel::OnDragEnd);
  shot->onUpdate.Add(this, &SwingMeterInteractionPanel::OnShotParameterUpdate);
}

// Subscribes after the shot's command, which lets the HUD create the message that points at this slider.
void SwingMeterInteractionPanel::Started() {
  if (meter) meter->onUpdate.Add(this, &SwingMeterInteractionPanel::OnSwingMeterUpdate);
}

void SwingMeterInteractionPanel::Destroyed() {
  if (shot) shot->onUpdate.RemoveAll(this);
  if (meter) meter->onUpdate.RemoveAll(this);
}

// The tutorial teaches the swing with the slider at the right, whatever the player has chosen.
void SwingMeterInteractionPanel::PositionSwingMeter(OptionsLogic::SwingMeterOption option) {
  using enum OptionsLogic::SwingMeterOption;
  if (FTEStatusManager::IsFTE()) option = Right;
  anchor->gameObject->SetActive(option != None);
  anchor->MakePlacing().at.x = option == Left ? 0 : 1;
  anchor->MarkLayout();
}
void SwingMeterInteractionPanel::OnExpandedUIChange(bool isExpanded) {
  anchor->SetAlpha(isExpanded ? 1 : 0);
  slider->track->Find<Collider>()->SetEnabled(isExpanded);
}

void SwingMeterInteractionPanel::OnPress(GameObject* /*object*/, bool isPressed) {
  // A meter that isn't ready takes no press, and its release would end a swing that never began.
  if (isPressed && swingMeterPanel && !swingMeterPanel->isPanelInitialized) return;
  // The end of a drag comes as a second release, which must not end the swing again.
  if (!std::exchange(isHeld, isPressed) && !isPressed) return;
  ShowBeforeHud(isPressed);
  onColliderPress.Raise(gameObject, isPressed);
  if (isPressed) {
    slider->ShowPressed();
    if (FTEStatusManager::IsFTE()) StartSwing();
  } else {
    ShowReleased();
    if (FTEStatusManager::IsFTE() && !shot->isPreviewShot) ReleaseInTutorial();
  }
  if (swingMeterPanel) swingMeterPanel->OnPress(gameObject, isPressed, SwingMeterLogic::SwingMeterType::Vertical);
}

// On a wide screen the pulled slider covers the HUD's buttons, which are disabled during a swing. Lessons have no HUD,
// but marks of their own in front of the slider.
void SwingMeterInteractionPanel::ShowBeforeHud(bool isPulled) {
  constexpr int depth = 8, depthBeforeHud = 13;
  gameObject->Find<UiPanel>()->SetDepth(isPulled && !FTEStatusManager::IsFTE() ? depthBeforeHud : depth);
}

void SwingMeterInteractionPanel::OnDrag(GameObject* /*object*/, Vector2 delta) {
  if (!swingMeterPanel || !swingMeterPanel->IsSwinging()) return;  // for example after a reset during the drag
  slider->ShowDragging(FullPull());
  swingMeterPanel->OnDrag(gameObject, delta);
}

float SwingMeterInteractionPanel::FullPull() const {
  const UiRoot* root = UiRoot::Above(gameObject);
  return SwingMeterRules::FullPull(meter->screenMeterWidthPercent, Screen::Height()) * root->UnitsPerPixel();
}

void SwingMeterInteractionPanel::ShowReleased() {
  if (shot->power > 0) slider->ShowReleased();
}

// The driving lesson needs a nearly full swing, a putt any power at all. Weaker swings aren't played.
void SwingMeterInteractionPanel::ReleaseInTutorial() {
  constexpr float leastPower = 80;
  const bool isPutt = FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting;
  if (isPutt ? shot->power > 0 : shot->power >= leastPower) {
    swingMeterPanel->StartDownSwing();
  } else {
    EndSwing();
    swingMeterPanel->ShowShortSwingHint();
  }
}
void SwingMeterInteractionPanel::StartSwing() {
  SwingMeterLogic::SwingMeterActive();
  swingMeterPanel->StartBackSwing();
  SwingMeterLogic::SetPower(0);
}
void SwingMeterInteractionPanel::EndSwing() {
  swingMeterPanel->OnPracticeEnd();
  SwingMeterLogic::SwingMeterInactive();
  SwingMeterLogic::SetPower(0);
}

void SwingMeterInteractionPanel::Reset() {
  if (!shotTaken) slider->Reset();
}

void SwingMeterInteractionPanel::OnShotParameterUpdate(const ShotParameters&, int flags) {
  if (!(flags & ShotParameters::EventFlags::Power)) return;
  const float power = SwingMeterLogic::GetMeterPower(*shot);
  if (power > 0) slider->ShowDragging(FullPull());
  slider->ShowPower(power);
}

void SwingMeterInteractionPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  switch (flags) {
    case SwingMeterParameters::Active: slider->ShowPressed(); break;
    case SwingMeterParameters::StartDownSwing: ShowReleased(); break;
    case SwingMeterParameters::SetAccuracy: shotTaken = true; break;
    case SwingMeterParameters::Inactive:
    case SwingMeterParameters::PreviewComplete:
      shotTaken = false;
      Reset();
      break;
    case SwingMeterParameters::PreviewStart:
      if (HUDCommand* hud = *HUDCommand::instance) {
        hud->AssignSwingMeterButtonToPuttPreview(slider->buttonLabel->gameObject);
      }
      break;
    default: break;
  }
}

GameObject* SwingMeterInteractionPanel::FTEAnimationPosition() const { return slider->button->gameObject; }
Vector3 SwingMeterInteractionPanel::SwingMeterLowerLocation() const {
  return slider->track->transform.TransformPoint({slider->button->Place(), 0});
}
Vector3 SwingMeterInteractionPanel::SwingMeterUpperLocation() const { return slider->top->transform.Position(); }
