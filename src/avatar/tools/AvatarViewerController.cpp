/*
 * Builds the viewed figure, places its camera and runs its animation and recording. Once the
 * definitions are downloaded, the panel's refresh calls Refresh, which stores the choices and
 * starts InitAvatar anew. That routine loads the figure, takes over its camera, prepares the rig,
 * adds a club and starts the animation. The figure is shared through
 * AvatarManager::avatarController and can vanish during a wait, so the methods look it up again
 * and test it for null. mainAvatarCamera is set by TakeCamera, and the methods for the view and
 * for recording rely on it.
 */
#include "avatar/tools/AvatarViewerController.h"

#include "avatar/AvatarLogic.h"
#include "avatar/AvatarSkeletonAsset.h"
#include "avatar/PlayerAvatarAsset.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuCamera.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarTurning.h"
#include "avatar/tools/AvatarTools.h"
#include "avatar/tools/AvatarViewPanel.h"
#include "core/events/FallthroughEventManager.h"
#include "core/logging/DebugUtils.h"
#include "debug/FrameCaptureTemporal.h"
#include "engine/animation/Animator.h"
#include "engine/object/World.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/models/LoadClubsCommand.h"

// Reads the shared pointer at each call, because UpdateAvatar destroys the figure and a later
// build puts another in its place.
static AvatarMenuController* ViewedFigure() { return *AvatarManager::avatarController; }
static std::vector<Camera*> ActiveCameras() { return World::Now().Root()->FindAllInChildren<Camera>(); }

void AvatarViewerController::Created() {
  Clock::SetTargetFrameRate(60);
  AvatarTools::StartServices();
  avatarPanel = Own(CreateAvatarViewPanel());
  Log(LogLevel::Info, "Load Configs");
  StartRoutine(LoadConfigs());
}

void AvatarViewerController::Started() {
  avatarPanel->SetAvatarViewController(this);
  // Limits the events that this object takes from the fallthrough manager to the ones listed.
  const auto isValid = [](std::string_view event, const std::any&) {
    return event == "OnDoubleClick" || event == "OnPress" || event == "OnDrag";
  };
  if (auto* events = FallthroughEventManager::Instance()) events->AddTarget(gameObject, isValid, 10);
}

void AvatarViewerController::Destroyed() {
  if (auto* events = FallthroughEventManager::Instance()) events->RemoveTarget(gameObject);
  AvatarManager::Destroy();
}

Routine AvatarViewerController::LoadConfigs() {
  co_await AvatarTools::Download(AvatarTools::AvatarAndClubFiles());
  // Builds the first figure without a click. The panel can do so only after Started has given it
  // the controller.
  avatarPanel->OnRefresh(nullptr);
}

// ---- Building
void AvatarViewerController::Refresh(std::string assetId, std::string_view handedness,
                                     std::vector<std::string> wearableIds) {
  avatarAssetId = std::move(assetId);
  wearablesList = std::move(wearableIds);
  isLeftHanded = handedness == "left";
  UpdateAvatar();
}

// The running build is stopped before its manager is destroyed; otherwise it could resume and work
// on a figure that is gone. The loader shown here is hidden again at the end of InitAvatar.
void AvatarViewerController::UpdateAvatar() {
  if (building) building->Stop();
  if (ViewedFigure()) AvatarManager::Destroy();
  avatarPanel->DisplayLoader(true);
  building = StartRoutine(InitAvatar());
}

// Keeps the order of the ids and drops those that have no wearable for this figure.
std::vector<WearableDef> AvatarViewerController::GetWearableList(const AvatarAssetDef& def,
                                                                 const std::vector<std::string>& ids) {
  std::vector<WearableDef> list;
  for (const std::string& id : ids) {
    if (const WearableDef* wearable = AvatarLogic::GetWearable(id, def)) list.push_back(*wearable);
  }
  return list;
}

Routine AvatarViewerController::InitAvatar() {
  const Ref<AvatarManager> manager(AvatarManager::Create(false));
  if (!(*customAvatarPrefab).empty()) manager->SetAvatarPrefabOverride(customAvatarPrefab);
  // With an unknown id nothing is loaded, but the routine still runs on to hide the loader.
  if (const auto def = AvatarLogic::FindAvatarAssetDef(avatarAssetId)) {
    co_await manager->LoadAvatar(std::make_shared<PlayerAvatarAsset>(def, GetWearableList(*def, wearablesList)),
                                 nullptr, true);
  }
  if (ViewedFigure()) {
    TakeCamera(*ViewedFigure());
    PrepareFigure(*ViewedFigure());
    co_await LoadClub();
  }
  // Comes after the club and the reset of the view, so that the chosen animation plays on the
  // finished figure.
  PlayAnimation();
  avatarPanel->DisplayLoader(false);
  // LoadClub waits too, so the figure is tested once more before it is used below.
  if (!ViewedFigure()) co_return;
  if (forceProfileView) ShowProfileView(*ViewedFigure());
  if (frameAvatar) SetFramingCamera();
}

void AvatarViewerController::TakeCamera(const AvatarMenuController& figure) {
  mainAvatarCamera = static_cast<Camera*>(figure.camera->avatarCamera);
  mainAvatarCamera->farPlane = farClipPlane;
  mainAvatarCamera->background = background;
  if (disableAvatarLightsOnLoad) {
    // Search::All widens the search beyond the default one, which ActiveCameras uses.
    for (Light* light : figure.gameObject->FindAllInChildren<Light>(GameObject::Search::All)) {
      light->gameObject->SetActive(false);
    }
  }
  // Leaves the figure's camera as the only enabled one among those found.
  for (Camera* camera : ActiveCameras()) camera->SetEnabled(camera == mainAvatarCamera);
}

// Needs TakeCamera first, because ResetView moves mainAvatarCamera and without one leaves the
// camera where it is.
void AvatarViewerController::PrepareFigure(AvatarMenuController& figure) {
  ResetView();
  if (GameObject* shadow = World::Now().Root()->FindByName("QuadDropShadow")) shadow->SetActive(false);
  figure.DisableAnimationLogic();
  AvatarSkeletonAsset* rig = figure.GetAvatarSkeleton();
  if (!rig) return;
  if (Animator* animator = rig->avatarController->avatarAnimator) animator->SetFloat("PlaybackSpeed", 1);
  rig->InitGloveHands();
  ShowGloves();
}

// Applying a hand or a club puts the glove on the hand from the device's setting, so it is corrected afterwards.
void AvatarViewerController::ShowGloves() {
  if (AvatarSkeletonAsset* rig = ViewedFigure()->GetAvatarSkeleton()) rig->ShowGloves(true, isLeftHanded);
}

Routine AvatarViewerController::LoadClub() {
  // An empty id means that the figure is shown without a club.
  if ((*clubDefId).empty()) co_return;
  const auto def = EquipmentDefRepository::Find<ClubDef>(*clubDefId);
  if (!def) {
    DebugUtils::LogError("AvatarManager: Unable to find default club item to display");
    co_return;
  }
  const auto clubs = Own(LoadClubsCommand::Create(nullptr));
  clubs->Add(*def);
  co_await clubs->RunAndWait();
  // The figure may have been destroyed while the club was loading, so it is looked up again; the
  // club is then dropped.
  if (const auto club = ViewedFigure() ? clubs->GetClubAsset(def) : nullptr) {
    ViewedFigure()->SetClub(def.get(), club);
    club->gameObject->SetActive(true);
    ViewedFigure()->SetAvatarLayer(AvatarLogic::avatarLayer);
    ShowGloves();
  }
  clubs->Destroy();
}

// ---- The view
void AvatarViewerController::ShowProfileView(AvatarMenuController& figure) {
  using State = AvatarAnimationController::State;
  // A name that matches no state gives State::None.
  figure.SetProfileState(FindEnum<State>(*profileViewState).value_or(State::None));
  figure.camera->profileBackground->SetActive(true);
  figure.camera->SetAvatarCamera(figure.camera->GetCameraProperty(AvatarCamera::CameraPosition::Profile), 1, false);
  if (!disableOtherCameras) return;
  for (Camera* camera : ActiveCameras()) {
    if (camera != mainAvatarCamera) camera->gameObject->SetActive(false);
  }
}

void AvatarViewerController::SetFramingCamera() {
  mainAvatarCamera->fieldOfView = framingFOV;
  // The second value is the opposite corner, not the size: position (0.25, 0) and size (0.5, 1)
  // give the corners (0.25, 0) and (0.75, 1).
  mainAvatarCamera->viewport = {*viewPortPosition, *viewPortPosition + *viewPortSize};
}

void AvatarViewerController::Update() {
  // Repeated each frame, because the slider moves the camera and would otherwise leave it pointing
  // past the target.
  if (frameAvatar && mainAvatarCamera)
    mainAvatarCamera->gameObject->transform.LookAt(lookAtTarget->transform.Position());
}

void AvatarViewerController::OnMessage(std::string_view message, const std::any& argument) {
  if (message == "OnDoubleClick") ResetView();
  if (message == "OnDrag" && ViewedFigure()) {
    // Only the horizontal part of the drag turns the figure. The argument of "OnDrag" has to be a
    // Vector2, or any_cast throws.
    TurnAbout(ViewedFigure()->skeletonRoot->transform, pivotPoint->transform.Position(),
              std::any_cast<Vector2>(argument).x);
  }
}

void AvatarViewerController::ResetView() {
  ResetRotation();
  // The slider is set quietly, so the camera is moved by the explicit call below, to halfway
  // between its start and end positions.
  avatarPanel->camSlider->SetQuietly(0.5f);
  OnCameraUpdate(avatarPanel->camSlider->Value());
}
// The hand is applied before ShowGloves, which has to have the last word on the glove.
void AvatarViewerController::ResetRotation() {
  AvatarController* figure = ViewedFigure();
  if (!figure) return;
  figure->UpdateHandedness(isLeftHanded);
  figure->skeletonRoot->transform.SetLocalPosition(isLeftHanded ? *defaultAvatarPositionLeftHanded
                                                                : *defaultAvatarPosition);
  ShowGloves();
}
// With a start of (0, 0, 0) and an end of (0, 0, 8), 0.25 gives (0, 0, 2). Values outside 0 to 1
// are clamped, so the camera can't leave the line between the two.
void AvatarViewerController::OnCameraUpdate(float value) {
  if (!mainAvatarCamera) return;
  mainAvatarCamera->gameObject->transform.SetLocalPosition(
      glm::mix(*camStartPos, *camEndPos, std::clamp(value, 0.0f, 1.0f)));
}

// ---- Playing and recording
void AvatarViewerController::PlayAnimation() {
  if (ViewedFigure()) ViewedFigure()->PlayState(animationState);
}
void AvatarViewerController::StopAnimation() {
  if (ViewedFigure()) ViewedFigure()->StopAnimation();
}

void AvatarViewerController::AttachFrameCapture() {
  if (!mainAvatarCamera) return;
  GameObject* object = mainAvatarCamera->gameObject;
  FrameCaptureTemporal* capture = object->Find<FrameCaptureTemporal>();
  // Added in a disabled state, so that capturing doesn't begin before the settings below are in
  // place. A later recording finds the same component and only updates it.
  if (!capture) capture = object->AddPrepared<FrameCaptureTemporal>([](auto& added) { added.SetEnabled(false); });
  capture->frameRate = recordingFrameRate;
  capture->samples = samples;
  capture->supersample = superSample;
  capture->SetEnabled(true);
  // At normal speed no TimeScale component is needed.
  if (timeScale == 1) return;
  TimeScale* scale = PartOf<TimeScale>(object);
  scale->setTimeScale = timeScale;
  scale->SetEnabled(true);
}

void AvatarViewerController::RemoveFrameCapture() {
  if (!mainAvatarCamera) return;
  if (auto* capture = mainAvatarCamera->gameObject->Find<FrameCaptureTemporal>()) capture->SetEnabled(false);
  if (auto* scale = mainAvatarCamera->gameObject->Find<TimeScale>()) {
    scale->SetEnabled(false);
    // The clock is global, so normal speed is restored explicitly instead of being left to the
    // disabled component.
    Clock::SetTimeScale(1);
  }
}
