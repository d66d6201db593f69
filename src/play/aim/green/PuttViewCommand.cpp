#include "play/aim/green/PuttViewCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "engine/scene/Materials.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/green/PuttGreenController.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/SunShadows.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/tweens/TweenMaterial.h"

namespace {
constexpr float kDragFactor = 7;       // degrees for each pixel and second of a drag
constexpr float kMovementFactor = 12;  // how quickly the camera follows
constexpr float puttViewFadeTime = 0.25f;

Transform& PuttViewEye() { return GameCamera::Instance()->gameObject->transform; }

// Interpolates between two positions on an arc around the centre.
Vector3 AlongArc(const Vector3& center, const Vector3& from, const Vector3& to, float share) {
  const float before = glm::distance(from, center), after = glm::distance(to, center);
  if (before < 1e-4f || after < 1e-4f) return glm::mix(from, to, share);
  const Vector3 start = (from - center) / before;
  const Quaternion turn = glm::slerp(Quaternion(1, 0, 0, 0), Quaternion(start, (to - center) / after), share);
  return center + turn * start * std::lerp(before, after, share);
}
}  // namespace

Routine PuttViewCommand::RunInternal() {
  greenController = RenderObjectController::Instance()->puttGreenController;
  localPlayerSession = GameLogic::LocalMultiplayerSession();
  localPlayerSession->swingMeterParameters->onUpdate.Add(this, &PuttViewCommand::OnSwingMeterUpdate);
  co_await ResetMinimap();
  if (!staysOpen) co_return;
  co_await Open();
  while (staysOpen) co_await NextFrame();
  co_await Close();
}

// Returns to the putt's first view, because the model was built for it.
Routine PuttViewCommand::ResetMinimap() {
  if (!minimapCommand || minimapCommand->IsInitDisplay()) co_return;
  minimapCommand->onMapCoverageLoaded.Add(this, [this] { cameraResetting = false; });
  cameraResetting = true;
  if (!minimapCommand->ResetForPuttView()) cameraResetting = false;
  while (cameraResetting && minimapCommand) co_await NextFrame();
}

Routine PuttViewCommand::Open() {
  defaultPlacement = Placement{PuttViewEye().LocalPosition(), PuttViewEye().LocalRotation()};
  PlacePivot();
  RenderObjectController::Instance()->aimPanel->onPressed.Add(this, [this](bool pressed) { readInput = !pressed; });
  SwingMeterLogic::SwingMeterPuttViewStart();

  overlay = GameCamera::CreateBackdropOverlay(Materials::Load("Materials/BackdropGreen_Overlay"));
  Material& picture = *overlay->Find<MeshRenderer>()->materials.front();
  picture.SetQueue(1000);
  picture.SetTexture("_MainTex", GameCamera::Instance()->ActiveImage());
  TweenMaterialColor::Begin(overlay, puttViewFadeTime, colors::White.WithAlpha(0));

  GameCamera::SetSkybox(greenController->puttGreen->skyboxMaterial);
  transition = true;
  ShowModel(true);
  greenController->SyncSkybox();
  greenController->FadeIn();
  co_await RealSeconds(puttViewFadeTime);  // the game's clock may be paused

  overlay->SetActive(false);  // an invisible overlay still costs a full-screen pass
  transition = false;
  readInput = true;
}

// Starts the orbit at the camera. Its centre lies on the camera's axis, as far away as the middle of the putt.
void PuttViewCommand::PlacePivot() {
  const RenderObjectController& root = *RenderObjectController::Instance();
  const GameObject& player = !CurrentSwing().hasMeter || !root.avatar ? *root.ball : *root.avatar;
  const Vector3 middle = (player.transform.Position() + root.pin->transform.Position()) / 2.0f;
  const Transform& eye = PuttViewEye();
  Transform& pivot = greenController->puttGreen->lookAtPivot->transform;
  pivot.SetPosition(eye.Position() + eye.Forward() * glm::distance(eye.Position(), middle));
  pivot.SetLocalRotation({1, 0, 0, 0});
  greenController->puttGreen->lookAtPoint->transform.SetPosition(eye.Position());
}

Routine PuttViewCommand::Close() {
  SetPaused(false);
  readInput = false;
  transition = true;
  co_await ReturnCamera();
  overlay->SetActive(true);
  TweenMaterialColor::Begin(overlay, puttViewFadeTime, colors::White);
  greenController->FadeOut();
  co_await RealSeconds(puttViewFadeTime);
  CleanUp();
}

// Moves the camera back on an arc within a second. The camera keeps looking at the pivot.
Routine PuttViewCommand::ReturnCamera() {
  const Vector3 from = PuttViewEye().LocalPosition(), to = defaultPlacement->position;
  const Vector3 center = greenController->puttGreen->lookAtPivot->transform.Position();
  if (glm::distance(from, to) < 1e-3f) co_return;
  for (float share = 0; share < 1;) {
    co_await NextFrame();
    share = std::min(share + float(Clock::UnscaledDeltaTime()), 1.0f);
    PuttViewEye().SetLocalPosition(AlongArc(center, from, to, glm::smoothstep(0.0f, 1.0f, share)));
    LookAtPivot();
  }
}

void PuttViewCommand::Destroyed() { CleanUp(); }

// Restores the game from any state of the view. Further calls do nothing.
void PuttViewCommand::CleanUp() {
  SetPaused(false);
  if (localPlayerSession) localPlayerSession->swingMeterParameters->onUpdate.RemoveAll(this);
  const auto placement = std::exchange(defaultPlacement, std::nullopt);
  if (!placement) return;
  if (GameCamera::Instance()) {
    PuttViewEye().SetLocalPosition(placement->position);
    PuttViewEye().SetLocalRotation(placement->rotation);
  }
  GameCamera::RemoveSkybox();
  transition = false;
  ShowModel(false);
  if (overlay) overlay->Destroy();
  if (!GameLogic::HasGameSession()) return;
  SwingMeterLogic::SwingMeterPuttViewComplete(/*notify=*/!shotTaken);
  // After the view has ended, because the aimer's size depends on it.
  const RenderObjectController* root = RenderObjectController::Instance();
  if (root && GameCamera::Instance()) root->aimPanel->HandleOnCoverageActivated(GameCamera::Instance());
}

void PuttViewCommand::ShowModel(bool isShown) {
  RenderObjectController* root = RenderObjectController::Instance();
  if (!root || !greenController || !GameCamera::Instance()) return;
  greenController->gameObject->SetActive(isShown);
  root->pinController->depthObject->SetActive(!isShown);
  root->shadows->Hide(isShown);
  root->aimGridController->SetForAdvancedView(isShown);
  if (!root->avatarController) return;
  root->avatarController->depthObject->SetActive(!isShown);
  root->avatarController->UpdateTransparency(/*forceOpaque=*/isShown);
}

void PuttViewCommand::SetPaused(bool paused) {
  if (std::exchange(isPaused, paused) != paused) Clock::SetTimeScale(paused ? 0 : 1);
}

void PuttViewCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  switch (flags) {
    case SwingMeterParameters::SetAccuracy: shotTaken = true; [[fallthrough]];
    case SwingMeterParameters::PuttViewTerminate: staysOpen = false; break;
    case SwingMeterParameters::Active:
    case SwingMeterParameters::PreviewStart:
      readInput = false;
      if (!defaultPlacement) staysOpen = false;  // the player started the putt while the map was loading
      break;
    case SwingMeterParameters::Inactive: readInput = true; break;
    case SwingMeterParameters::PuttViewTogglePause: SetPaused(!isPaused); break;
    default: break;
  }
}

void PuttViewCommand::Update() {
  if (!defaultPlacement || !greenController || !localPlayerSession->advancedPuttingView) return;
  if (transition) return LookAtPivot();
  if (!readInput) return;
  const PuttGreen& green = *greenController->puttGreen;
  const float share = std::min(float(Clock::UnscaledDeltaTime()) * kMovementFactor, 1.0f);
  PuttViewEye().SetPosition(AlongArc(green.lookAtPivot->transform.Position(), PuttViewEye().Position(),
                                     green.lookAtPoint->transform.Position(), share));
  LookAtPivot();
  FollowDrag();
}

Vector2 PuttViewCommand::Orbit(const Vector2& angles, const Vector2& drag, float seconds) {
  const Vector2 turned = angles + Vector2(-drag.y, drag.x) * (seconds * kDragFactor);
  return {std::clamp(turned.x, 5.0f, 45.0f), turned.y};
}

void PuttViewCommand::FollowDrag() {
  const DragSample now{UiInput::LastPosition(), Clock::UnscaledTime()};
  const auto last = std::exchange(lastDrag, UiInput::IsDragging() ? std::optional(now) : std::nullopt);
  if (!last || !lastDrag || now.position == last->position) return;
  angleRot = Orbit(angleRot, now.position - last->position, float(now.time - last->time));
  greenController->puttGreen->lookAtPivot->transform.SetLocalEulerAngles({angleRot, 0});
}

void PuttViewCommand::LookAtPivot() {
  PuttViewEye().LookAt(greenController->puttGreen->lookAtPivot->transform.Position());
  RenderObjectController::Instance()->aimPanel->HandleOnCoverageActivated(GameCamera::Instance());
  greenController->SyncSkybox();
}
