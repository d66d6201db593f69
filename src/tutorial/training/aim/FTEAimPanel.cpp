#include "tutorial/training/aim/FTEAimPanel.h"

#include <limits>

#include "core/strings/LocalizationLogic.h"
#include "core/strings/ZuzuStrings.h"
#include "core/util/MathHelper.h"
#include "engine/data/Text.h"
#include "engine/ui/Screen.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/SwingTypeDef.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/texts/UnitHelper.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/Terrain.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/Markers.h"

PANEL(CreateFTEAimPanel, FTEAimPanel, "FTEAimPanel", BaseWidth)
PANEL(CreateFTEPuttAimPanel, FTEAimPanel, "FTEPuttAimPanel", BaseWidth)

static const Camera* WorldCamera() {
  const GameCamera* camera = GameCamera::Instance();
  return camera ? camera->gameObject->Find<Camera>() : nullptr;
}

void FTEAimPanel::Init(SwingMeterPanel* meter, MinimapPanel* map) {
  swingMeterPanel = meter;
  miniMapPanel = map;
  shotParameters = GameLogic::ActiveSession().shotParameters;
  PointerEvents* touches = PointerEvents::Of(aimDrag->gameObject);
  touches->onPress.Add(this, &FTEAimPanel::OnPress);
  touches->onDrag.Add(this, &FTEAimPanel::OnDrag);
  LocalizationLogic::SetTapOrClick(tapHereLabel, ZuzuStrings::TapToZoom());
  glove->PlayAsLoop();
  StartRoutine(Begin());
}

// Positions in the panel are only known after its first layout.
Routine FTEAimPanel::Begin() {
  co_await EndOfFrame();
  PlaceHalo();
  RefreshAimer();
}

void FTEAimPanel::PlaceHalo() {
  const Camera* camera = WorldCamera();
  const GameObject* pin = ShotScene::Objects().pin;
  if (!camera || !pin) return;
  haloScreenPosition = Vector2(camera->WorldToScreen(pin->transform.Position() + *haloScreenPositionOffset));
  Markers::MoveToScreen(*haloParent, Vector3(haloScreenPosition, 0));
  haloSprite->SetColor(offTargetColor);
}

void FTEAimPanel::Update() {
  if (isHeld) RefreshAimer();
}

void FTEAimPanel::MoveMarkerTo(const Vector2& pixel) { Markers::MoveToScreen(*aimDrag, Vector3(pixel, 0)); }

void FTEAimPanel::RefreshAimer() {
  const Camera* camera = WorldCamera();
  const Terrain* terrain = ShotScene::FindTerrain();
  if (!camera || !terrain) return;
  const UiCamera* panels = UiCamera::FindForLayer(gameObject->layer);
  const Vector2 pixel(panels->WorldToScreen(aimDrag->gameObject->transform.Position()));

  Vector3 ground;
  const bool isOnGround =
      terrain->GetIntersectionPoint(camera->ScreenToRay(pixel), ground, std::numeric_limits<float>::max());
  if (isOnGround) {
    finalAimPosition = MathHelper::EngineToJexPosition(ground);
    if (miniMapPanel) miniMapPanel->picture->UpdateAimPanelPosFTE(ground);
    ShowDistance(*shotParameters);
  }
  const bool isNear = glm::distance(pixel, haloScreenPosition) < distanceThreshold * float(Screen::Width());
  canAimHere = isOnGround && isNear && elevationChangeFeet <= elevationThresholdFeet;
  haloSprite->SetColor(canAimHere ? *onTargetColor : *offTargetColor);
}

void FTEAimPanel::ShowDistance(const ShotParameters& shot) {
  const float feet = MathHelper::GetDistanceXY(shot.startPos, finalAimPosition);
  const float rise = finalAimPosition.z - shot.startPos.z;
  elevationChangeFeet = std::abs(rise);
  upDownArrow->transform.SetLocalEulerAngles({0, 0, rise > 0 ? 180.0F : 0.0F});
  if (FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Putting) {
    aimYards->SetText(UnitHelper::GetDistanceFromFeet(feet, true, "N1"));
    unitsBottom->SetText(UnitHelper::GetUnitsFromFeet(feet));
    aimFeet->SetText(UnitHelper::GetElevationInPuttFromFeet(elevationChangeFeet));
    unitsTop->SetText(UnitHelper::GetElevationUnits(elevationChangeFeet));
  } else {
    aimYards->SetText(UnitHelper::GetRoundedDistanceFromFeet(feet));
    unitsBottom->SetText(UnitHelper::GetMainDistanceUnit());
    aimFeet->SetText(UnitHelper::GetElevationInSwingFromFeet(shot.distanceToPin, elevationChangeFeet));
    unitsTop->SetText(UnitHelper::GetElevationInSwingUnitFromFeet(shot.distanceToPin, elevationChangeFeet));
  }
}

void FTEAimPanel::OnPress(GameObject* /*marker*/, bool isPressed) {
  if (aimed || isPressed == std::exchange(isHeld, isPressed)) return;
  if (isPressed) {
    const UiCamera* panels = UiCamera::FindForLayer(gameObject->layer);
    const Vector2 marker(panels->WorldToScreen(aimDrag->gameObject->transform.Position()));
    fingerOffset = marker - UiInput::CurrentTouch().position;
    glove->StopLoop();
    glove->PlayTapDown();
    glove->gameObject->SetActive(false);
    return;
  }
  RefreshAimer();
  if (canAimHere) {
    Accept();
  } else {
    Reject();
  }
}

void FTEAimPanel::OnDrag(GameObject* /*marker*/, Vector2 /*delta*/) {
  if (isHeld && !aimed) MoveMarkerTo(UiInput::CurrentTouch().position + fingerOffset);
}

void FTEAimPanel::Accept() {
  aimed = true;
  RemoveGlove();
  if (snapToCorrectSpot) {
    MoveMarkerTo(haloScreenPosition);
    RefreshAimer();
  }
  aimDrag->gameObject->Find<Collider>()->SetEnabled(false);
  haloParent->gameObject->SetActive(false);
  darkGradient->SetActive(true);
  StartRoutine(ShowBalloons());
}

void FTEAimPanel::Reject() {
  aimDrag->MoveFromPlace({0, 0});
  RefreshAimer();
  glove->gameObject->SetActive(true);
  glove->PlayAsLoop();
}

Routine FTEAimPanel::ShowBalloons() {
  balloonsRight->SetActive(true);
  for (const auto& balloon : balloons) {
    balloon->SetActive(true);
    balloon->Find<Widget>()->SetAlpha(0);
    TweenAlpha::Begin(balloon, 1.5F, 1);
    co_await Seconds(0.25);
  }
}

void FTEAimPanel::ZoomOut() {
  Markers::MoveTo(*zoomHint, miniMapPanel->CurrentCameraSetup().cameraButton->gameObject->transform.Position());
  zoomHint->gameObject->SetActive(true);
  zoomOutCollider->SetActive(true);
  zoomGlove->PlayAsLoop();
}

void FTEAimPanel::SetBalloonTip() {
  const SwingTypeDef* strength = SwingMeterLogic::FindPuttStrength(*shotParameters);
  if (!puttMax || !strength) return;
  balloonTipLabel->SetText(UnitHelper::GetRoundedDistanceAndUnitsFromFeet(float(strength->feet)) + " " +
                           ToUpper(StringTable::GetString("Generic.Maximum")));
  Markers::MoveToScreen(*puttMax, swingMeterPanel->display->MaxMeterWorldSpace());
  puttMax->gameObject->SetActive(true);
}
