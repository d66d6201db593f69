#include "play/aim/aimer/AimPanel.h"

#include <algorithm>

#include "core/events/FallthroughEventManager.h"
#include "core/util/MathHelper.h"
#include "core/util/RectExtension.h"
#include "engine/scene/Materials.h"
#include "engine/scene/WorldTemplate.h"
#include "engine/ui/Screen.h"
#include "engine/ui/WorldPanel.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Layout.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/aimer/AimRules.h"
#include "play/aim/aimer/AimSign.h"
#include "play/aim/aimer/AutoTapMessage.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/camera/GameCamera.h"
#include "state/game/GameLogic.h"
#include "state/options/OptionsLogic.h"
#include "tutorial/state/FTEMode.h"

Ref<AimPanel> AimPanel::Create(GameObject* parent) {
  return Ref<AimPanel>(PartOf<AimPanel>(Template::Open("AimPanel", parent, 1)));
}

void AimPanel::Created() {
  if (GameCamera* camera = GameCamera::Instance()) {
    worldCamera = camera->worldCamera;
    camera->onCoverageActivated.Add(this, &AimPanel::HandleOnCoverageActivated);
  }
  gameObject->Add<WorldPanel>(worldCamera, Materials::Load("Materials/AimPanel"));
  foot = WorldTemplate::Open("RenderObjects/AimerFoot", gameObject);

  boxCollider = Ref<Collider>(PartOf<Collider>(gameObject));
  boxCollider->SetEnabled(false);
  PointerEvents* events = PointerEvents::Of(gameObject);
  events->onPress.Add(this, &AimPanel::OnPress);
  events->onDrag.Add(this, &AimPanel::OnDrag);
  events->onDoubleClick.Add(this, &AimPanel::OnDoubleClick);

  closeTooltipButton->onClick.Add(this, [this](GameObject*) { AimerDragFteVisibility(false); });
  OptionsLogic::OnUnitMeasurementChange->Add(this, [this] {
    if (activeShotParameters) aimerRoot->Show(*activeShotParameters);
  });

  ChoosePointer();
  MeasureWidgets();
}

void AimPanel::Destroyed() {
  ForgetShot();
  if (GameCamera* camera = GameCamera::Instance()) camera->onCoverageActivated.RemoveAll(this);
}

void AimPanel::ChoosePointer() {
  const bool isVenue = GameLogic::IsVelMoraGame();
  foreGroundSprite->SetActive(!isVenue);
  velmoraForeGroundSprite->SetActive(isVenue);
}

void AimPanel::MeasureWidgets() {
  constexpr float fingerRoom = 24;
  Layout::Run();
  arrowHeight = float(pointerBar->Height());
  aimerHeight = Widget::BoundsOf(aimerRoot->gameObject, gameObject).Height();
  const Rect bounds = Widget::BoundsOf(gameObject, gameObject);
  localImageRect = {{bounds.min.x, -bounds.max.y}, {bounds.max.x, -bounds.min.y}};
  originalColliderBounds = {bounds.min - Vector2(0, fingerRoom), bounds.max};
  boxCollider->SetArea(originalColliderBounds);
}

void AimPanel::BeginShotSetup(const std::shared_ptr<ShotParameters>& shot) {
  if (activeShotParameters) activeShotParameters->onUpdate.RemoveAll(this);
  activeShotParameters = shot;
  shot->onUpdate.Add(this, &AimPanel::OnShotChange);
}

void AimPanel::EndShotSetup() {
  ForgetShot();
  EnableAimer(false);
  moveAimerLabel->SetActive(false);
}

void AimPanel::ForgetShot() {
  if (const auto shot = std::exchange(activeShotParameters, nullptr)) shot->onUpdate.RemoveAll(this);
  if (auto* fallthrough = FallthroughEventManager::Instance()) fallthrough->RemoveTarget(gameObject);
}

void AimPanel::EnableAimer(bool enable) {
  if (GameLogic::IsInAdvancedPuttingView()) return;
  if (enable && !boxCollider->IsEnabled()) enabledAt = Clock::UnscaledTime();
  boxCollider->SetEnabled(enable);
  auto* fallthrough = FallthroughEventManager::Instance();
  if (!fallthrough) return;
  if (enable) {
    fallthrough->AddTarget(
        gameObject, [](std::string_view event, const std::any&) { return event == "OnDoubleClick"; }, 10);
  } else {
    fallthrough->RemoveTarget(gameObject);
  }
}

void AimPanel::OnMessage(std::string_view message, const std::any&) {
  if (message == "OnDoubleClick") OnDoubleClick(gameObject);
}

void AimPanel::OnDoubleClick(GameObject*) {
  // The first tap may have been meant for the swing that has just ended.
  const bool hasBegunHere = Clock::UnscaledTime() - enabledAt > UiInput::doubleClickTime;
  if (hasBegunHere && !FTEStatusManager::IsFTE()) MoveToScreenPos(UiInput::CurrentTouch().position);
}

void AimPanel::OnDrag(GameObject*, Vector2) {
  if (!activeShotParameters || !worldCamera) return;
  const Vector2 finger = UiInput::CurrentTouch().position;
  const Vector2 aimer(worldCamera->WorldToScreen(gameObject->transform.Position()));
  if (!dragTouchOffset) dragTouchOffset = finger - aimer;
  MoveToScreenPos(finger - *dragTouchOffset);
}

void AimPanel::OnPress(GameObject*, bool isPressed) {
  // A finger slips as it lifts, so the last step of a drag is taken back.
  if (!isPressed && dragTouchOffset && activeShotParameters) SetAim(lastPosition);
  dragTouchOffset.reset();
  onPressed.Raise(isPressed);
}

void AimPanel::MoveToScreenPos(const Vector2& pixel) {
  const Terrain* terrain = ShotScene::FindTerrain();
  if (!activeShotParameters || !worldCamera || !terrain) return;
  const Vector2 upperRight = Vector2(Screen::Width(), Screen::Height()) - Vector2(*rightMargin, *topMargin);
  const Ray ray = worldCamera->ScreenToRay(glm::clamp(pixel, Vector2(*leftMargin, *bottomMargin), upperRight));
  const Vector3 ball = MathHelper::JexToEnginePosition(activeShotParameters->startPos);
  const float minDistance = GameLogic::IsVelMoraGame() ? AimRules::minDistanceInVenue : 0;

  lastPosition = activeShotParameters->aimPos;
  if (const auto aim = AimRules::FindAimPoint(*terrain, ray, ball, minDistance)) {
    SetAim(MathHelper::EngineToJexPosition(*aim));
  }
}

void AimPanel::SetAim(const Vector3& aimPos) {
  activeShotParameters->aimPos = aimPos;
  activeShotParameters->NotifyChanges(ShotParameters::EventFlags::AimPos);
}

void AimPanel::OnShotChange(const ShotParameters& shot, int flags) {
  if (flags & (ShotParameters::EventFlags::AimPos | ShotParameters::EventFlags::SwingType)) Refresh(shot);
}

void AimPanel::Refresh(const ShotParameters& shot) {
  gameObject->transform.SetPosition(MathHelper::JexToEnginePosition(shot.aimPos));
  UpdateScale();
  aimerRoot->Show(shot);
  UpdateAimerHeight();
}

void AimPanel::RenderUpdate() { UpdateAimerHeight(); }

void AimPanel::HandleOnCoverageActivated(GameCamera* camera) {
  const Transform& eye = camera->gameObject->transform;
  gameObject->transform.SetRotation(eye.Rotation());
  foot->transform.SetEulerAngles({90, eye.EulerAngles().y, 0});
  UpdateScale();
}

float AimPanel::GetDistanceScale(float distance) const {
  const float range = farDistance - nearDistance;
  return std::lerp(*nearScale, *farScale, range == 0 ? 0 : std::clamp((distance - nearDistance) / range, 0.0f, 1.0f));
}

// Scales the marker with its distance, so that it keeps its size on the screen.
void AimPanel::UpdateScale() {
  const GameCamera* camera = GameCamera::Instance();
  if (!camera || !camera->activeCoverageDef) return;
  const CoverageDef& view = *camera->activeCoverageDef;
  const Vector3 position = gameObject->transform.Position();
  float factor = 0;
  if (GameLogic::IsInAdvancedPuttingView()) {
    const float distance =
        std::max(*nearDistanceAdvancedPutting, glm::distance(camera->gameObject->transform.Position(), position));
    factor = distance / farDistance * GetDistanceScale(distance) * 0.5f;
  } else {
    const float depth = view.GetImagePosition(position).z;
    factor = GetDistanceScale(depth) * depth / view.cameraPos.distance;
  }
  gameObject->transform.SetLocalScale(Vector3(view.ImageWidthScaleFactor() * factor));
}

// Shortens the pointer, so that the sign stays below the HUD at the top of the screen.
void AimPanel::UpdateAimerHeight() {
  if (!worldCamera) return;
  const float height = arrowHeight + aimerHeight;
  const Vector3 base = worldCamera->WorldToScreen(gameObject->transform.Position());
  const Vector3 top = worldCamera->WorldToScreen(gameObject->transform.TransformPoint({0, height, 0}));
  if (base.z < worldCamera->nearPlane || !(top.y > base.y)) return;

  Widget& sign = *aimerRoot->gameObject->Find<Widget>();
  const float width = float(Screen::Width());
  const float rightEdge = base.x + float(sign.Width()) / 2 * (top.y - base.y) / height;
  const float share = rightEdge > width * (1 - cornerWidth) ? cornerShare : hudShare;
  const float ceiling = float(Screen::Height()) - share * width;
  const float unitsOver = height * std::max(top.y - ceiling, 0.0f) / (top.y - base.y);
  const float shownArrow = std::max(arrowHeight - unitsOver, arrowHeight * minArrowScale);
  pointerBar->SetHeight(int(std::lround(shownArrow)));

  // If even the shortest pointer is too high, the sign moves to its side, below the HUD.
  constexpr float footRadius = 28;
  const float drop = unitsOver - arrowHeight * (1 - minArrowScale);
  const float toMiddle = base.x < 0.6F * width ? 1 : -1;
  const Vector2 aside(toMiddle * (float(sign.Width()) / 2 + footRadius), -drop);
  sign.MoveFromPlace(drop > 0 ? aside : Vector2(0));
  boxCollider->SetArea(RectExtension::Scale(originalColliderBounds, {1, (shownArrow + aimerHeight) / height}));
}

AimPanel::ImageBounds AimPanel::GetImageBounds(const Vector3& aimPosition) const {
  const GameCamera& camera = *Used(GameCamera::Instance());
  const Vector3 point = camera.WorldToImagePoint(aimPosition);
  const float scale = GetDistanceScale(point.z) * camera.activeCoverageDef.value().ImageWidthScaleFactor();
  return {RectExtension::Scale(localImageRect, Vector2(scale)).Moved(Vector2(point)), point.z};
}

void AimPanel::AimerDragFteVisibility(bool visible) { moveAimerLabel->SetActive(visible); }
