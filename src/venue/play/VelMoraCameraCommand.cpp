#include "venue/play/VelMoraCameraCommand.h"

#include "avatar/model/AvatarGameController.h"
#include "core/strings/ZuzuStrings.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotScene.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapCameras.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "social/chat/MPChatPanel.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/ClickListener.h"
#include "venue/VelMoraLogic.h"

using Notification = MinimapCommand::Notification;

static std::optional<CoverageDef> CopyOf(const CoverageDef* view) { return view ? std::optional(*view) : std::nullopt; }

Routine VelMoraCameraCommand::RunInternal() {
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, [this](SwingMeterParameters&, int flags) {
    using Flags = SwingMeterParameters::EventFlags;
    if (flags == Flags::Active || flags == Flags::Inactive) LockWhile(flags == Flags::Active, swinging, {this});
  });
  minimapPanel = Own(CreateMinimapPanel());
  minimapPanel->picture->UpdateMode(MinimapPanel::Mode::VelMora);
  click = minimapPanel->CreateClickListener();
  for (;;) {
    co_await click;
    const Ref<GameObject> clicked = click->Pop();
    if (IsInputLocked() || !clicked) continue;
    auto* camera = clicked->Find<MinimapCamera>();
    if (camera) {
      SwitchToCamera(camera);
    } else {
      ApplyCameraZoom(true);
    }
  }
}

void VelMoraCameraCommand::Display(bool display) {
  if (!minimapPanel) return;
  minimapPanel->Hide(!display);
  minimapPanel->FadeCameraSwitch(MinimapPanel::Fade::In);
}
void VelMoraCameraCommand::Reset() {
  SetUI();
  LockWhile(false, swinging, {});
}
void VelMoraCameraCommand::OnShotBegin() {
  ResetCameraZoom();
  Reset();
  Display(true);
}
void VelMoraCameraCommand::ResetCameraZoom() {
  if (inZoom) ApplyCameraZoom(false);
}
void VelMoraCameraCommand::Refresh() { minimapPanel->Refresh(); }

std::optional<CoverageDef> VelMoraCameraCommand::BonusView() const {
  const std::string color = VelMoraLogic::TargetIdToCoverageColorTag(VelMoraLogic::FindCurrentBonusTargetId());
  return CopyOf(CameraLogic::FindVelmoraZoomCamera(color));
}

// ---- The views

// Zooming out to the golfer works even after the last ball.
Routine VelMoraCameraCommand::CameraZoom(bool updateUI) {
  const bool zoomsIn = !inZoom;
  if (zoomsIn && (!VelMoraLogic::HasShotsLeft() || *MPChatPanel::IsChatInputFocused)) co_return;
  requestedMapDisplay = zoomsIn ? MapDisplay::Zoom : MapDisplay::Init;
  if (updateUI) OnMapNotify.Raise(zoomsIn ? Notification::MiniMapZoom : Notification::MiniMapAvatar);
  if (zoomsIn && !lastSelectedCamera) lastSelectedCamera = BonusView();
  labelText = zoomsIn ? ZuzuStrings::reverseView() : ZuzuStrings::avatarView();
  const auto view = zoomsIn ? lastSelectedCamera : CopyOf(CameraLogic::FindAvatarCamera());
  if (!view) co_return;
  inZoom = zoomsIn;
  for (const auto& camera : minimapPanel->cameras->GlamCams()) {
    if (zoomsIn && camera->coverageDef == *view) MarkSelected(camera);
  }
  co_await LoadCoverage(*view, updateUI, false, zoomsIn);
}

void VelMoraCameraCommand::MarkSelected(MinimapCamera* camera) {
  if (minimapPanel->cameras->currentSelectedCamera) minimapPanel->cameras->currentSelectedCamera->Unselect();
  minimapPanel->cameras->currentSelectedCamera = camera;
  camera->Select();
}

void VelMoraCameraCommand::SwitchToCamera(MinimapCamera* camera) {
  if (!camera->coverageDef || minimapPanel->cameras->currentSelectedCamera == camera) return;
  requestedMapDisplay = MapDisplay::ZoomCam;
  lastSelectedCamera = camera->coverageDef;
  MarkSelected(camera);
  OnMapNotify.Raise(Notification::MinimapGlamour);
  labelText = ZuzuStrings::zoomView();
  inZoom = true;
  StartCoroutineWithSuspend(LoadCoverage(*lastSelectedCamera, true, true, true));
}

Routine VelMoraCameraCommand::LoadCoverage(CoverageDef coverage, bool updateUI, bool keepCameraIconsVisible,
                                           bool hideAvatar) {
  using enum MinimapCameras::CameraDisplay;
  click->EnableAllButtons(false);
  minimapPanel->FadeCameraSwitch(MinimapPanel::Fade::Out);
  minimapPanel->cameras->ShowAdditionalCameras(keepCameraIconsVisible ? IconsOnly : Hidden);
  minimapPanel->EnableRotateCameraButtons(false);
  minimapPanel->EnableCameraResetButton(false);
  if (updateUI) co_await minimapPanel->ShowLoadingBar(labelText);

  const auto loader = LoadCoverageCommand::Create(this, coverage, LoadCoverageCommand::Flags::Activate);
  loader->importance = inZoom ? Importance::Declinable : Importance::Needed;
  loader->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
  co_await Call(loader);
  if (loader->isDeclined) co_return co_await CameraZoom(updateUI);  // back to the golfer
  if (auto& avatar = ShotScene::Objects().avatarController) avatar->SetTransparent(hideAvatar);
  co_await Seconds(0.2);
  if (!updateUI) co_return click->EnableAllButtons(true);
  OnMapNotify.Raise(Notification::MiniMapLoadComplete);
  co_await minimapPanel->HideLoadingBar();
  minimapPanel->FadeCameraSwitch(MinimapPanel::Fade::In);
  SetUI();
}

void VelMoraCameraCommand::SetUI() {
  if (!minimapPanel) return;
  if (requestedMapDisplay == MapDisplay::Init) {
    inZoom = false;
    lastSelectedCamera = BonusView();
    minimapPanel->FadeCameraSwitch(MinimapPanel::Fade::In);
    minimapPanel->cameras->ShowAdditionalCameras(MinimapCameras::CameraDisplay::Hidden);
    if (lastSelectedCamera) minimapPanel->cameras->ResetZoomCamera(*lastSelectedCamera);
    minimapPanel->cameras->ResetGlamourCameras();
  } else {
    minimapPanel->cameras->ShowAdditionalCameras(MinimapCameras::CameraDisplay::Shown);
  }
  click->EnableAllButtons(true);
}

// ---- Locking and suspending

void VelMoraCameraCommand::SetLockInputInternal(bool isLocked) {
  if (!minimapPanel || !VelMoraLogic::IsGameActive()) return;
  minimapPanel->FadeCameraSwitch(isLocked ? MinimapPanel::Fade::Out : MinimapPanel::Fade::In);
  click->EnableAllColliders(!isLocked);
}
void VelMoraCameraCommand::OnSuspend() { minimapPanel->Hide(true); }
void VelMoraCameraCommand::OnResume() {
  const bool isOn = VelMoraLogic::IsGameActive() && VelMoraLogic::HasShotsLeft();
  minimapPanel->Hide(!isOn);
  minimapPanel->FadeCameraSwitch(isOn ? MinimapPanel::Fade::In : MinimapPanel::Fade::Out);
}
