/*
 * Turns clicks and keys on the small map into changes of view. `RunInternal` makes the panel and
 * takes one click at a time, and `HandleClick` sorts it into a zoom, a numbered camera, a turn
 * round the green or a reset. They all lead to `LoadCoverage`, which takes the controls away,
 * loads the view, gives the controls back and raises the events. Callers set `requestedMapDisplay`
 * and `labelText` before a load, because the load reads them along the way. Other code can start
 * the same loads without a click.
 */
#include "play/world/minimap/MinimapCommand.h"

#include <algorithm>

#include "core/events/KeysOff.h"
#include "core/settings/KeyBindingManager.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"
#include "engine/ui/controls/Button.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/minimap/MinimapCameras.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "social/chat/MPChatCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "tutorial/state/FTEMode.h"
#include "ui/ClickListener.h"

namespace {
constexpr int cameraKeyCount = 6;

// Needs the `SelectCamera` actions to follow each other in the enumeration, as the index is added
// to the first one.
std::string CameraKey(int index) {
  using KeyBindingManager::Actions;
  return KeyBindingManager::GetKeyCodeString(Actions(int(Actions::SelectCamera1) + index));
}

bool IsMapKey(const GameObject& clicked) {
  return clicked.name == KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::OpenMiniMap);
}

// A key press arrives as an object named after the key, so keys are told apart by name.
std::optional<int> FindCameraKey(const GameObject& clicked) {
  for (int index = 0; index < cameraKeyCount; ++index) {
    if (clicked.name == CameraKey(index)) return index;
  }
  return {};
}

bool IsDrivingTutorial() { return FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Driving; }

// Returns a copy, because the hole's views may be destroyed a frame before the command.
std::optional<CoverageDef> CopyOfView(const CoverageDef* view) { return view ? std::optional(*view) : std::nullopt; }

void SetAimerReverseView(bool isReverseView) {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (world && world->aimPanel) world->aimPanel->SetPlatformReverseView(isReverseView);
}

void SetAdvancedPutting(bool isOn) {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (world && world->aimGridController) world->aimGridController->advancedPutting = isOn;
}
}  // namespace

Routine MinimapCommand::RunInternal() {
  if (const auto session = GameLogic::LocalMultiplayerSession()) {
    // The command keeps its own reference to the meter, so that `Destroyed` can still remove the
    // handler, which captures `this`.
    localSwingMeter = session->swingMeterParameters;
    localSwingMeter->onUpdate.Add(this, [this](SwingMeterParameters&, int flags) {
      // The putting view is one of the things `TakesInput` depends on, so the controls must be
      // worked out again when it starts or ends.
      if (flags & (SwingMeterParameters::PuttViewStart | SwingMeterParameters::PuttViewEnd)) ShowControls();
    });
  }
  minimapPanel = Own(CreateMinimapPanel());
  click = minimapPanel->CreateClickListener();
  ShowControls();

  while (true) {
    co_await click;
    const Ref<GameObject> clicked = click->Pop();  // null if the press was meant for a screen in front
    // The check comes after the click has been taken, so a press during a lock is dropped and not
    // saved for later. Zooms and turns are awaited here, while `SwitchToCamera` only starts its
    // load.
    if (clicked && TakesInput() && GameLogic::IsLocalPlayerActive()) co_await HandleClick(clicked);
  }
}

Routine MinimapCommand::HandleClick(Ref<GameObject> clicked) {
  const std::string& name = clicked->name;
  if (name.starts_with("ButtonCamera")) {
    SwitchToCamera(clicked->Find<MinimapCamera>());
  } else if (const auto index = FindCameraKey(*clicked)) {
    // The index is checked against the present buttons: with three cameras the fourth key has
    // index 3 and does nothing.
    if (inZoom && !IsDrivingTutorial() && *index < minimapPanel->cameras->CameraCount())
      SwitchToCamera(minimapPanel->cameras->GlamCams()[std::size_t(*index)]);
  } else if (name == "Button_Camera_RotateLeft") {
    co_await CameraRotate(-1);
  } else if (name == "Button_Camera_RotateRight") {
    co_await CameraRotate(1);
  } else if (AsksForReset(*clicked)) {
    InitGreenCameraIndex();
    co_await CameraRotate(0);
  } else if (clicked == minimapPanel->leftTooltipCloseButton->gameObject ||
             clicked == minimapPanel->rightTooltipCloseButton->gameObject) {
    minimapPanel->CloseTooltip();
  } else if (AsksForZoom(*clicked)) {
    co_await NextFrame();
    co_await CameraZoom(LoadingBar::Shown);
  }
}

// The map key both resets and zooms. `HandleClick` asks this first, so the key resets while the
// reset button is showing and zooms otherwise.
bool MinimapCommand::AsksForReset(const GameObject& clicked) const {
  return clicked.name == "Button_Camera_Reset" ||
         (IsMapKey(clicked) && minimapPanel->CurrentCameraSetup().cameraResetButton->gameObject->IsActive());
}

bool MinimapCommand::AsksForZoom(const GameObject& clicked) const {
  return !IsDrivingTutorial() && (&clicked == minimapPanel->picture->map || IsMapKey(clicked) ||
                                  &clicked == minimapPanel->CurrentCameraSetup().cameraButton->gameObject);
}

MinimapPanel* MinimapCommand::Panel() const { return minimapPanel; }

void MinimapCommand::Display(bool show) { minimapPanel->Hide(!show); }

void MinimapCommand::Refresh() {
  // The panel goes first, because it sets the camera button from the old reset state, which the
  // calls below may then change.
  minimapPanel->Refresh();
  if (GameLogic::IsOnGreen(true)) {
    InitGreenCameraIndex();
    minimapPanel->EnableRotateCameraButtons(true);
  } else {
    SetAdvancedPutting(false);
    minimapPanel->EnableRotateCameraButtons(false);
    minimapPanel->EnableCameraResetButton(false);
  }
}

// Changes only the state and the controls and loads no view. The display must be `Init` before
// `SetUI`, which then rebuilds the numbered cameras.
void MinimapCommand::Reset() {
  SetAimerReverseView(false);
  requestedMapDisplay = MapDisplay::Init;
  inZoom = false;
  SetUI();
  BeginShotSetup();
}

void MinimapCommand::BeginShotSetup() {
  isShotSetUp = true;
  ShowControls();
}

void MinimapCommand::EndShotSetup() {
  isShotSetUp = false;
  ShowControls();
}

void MinimapCommand::OnSetupShotComplete() {
  // The ring is left first, because `OnGreenCamera` reads its position to decide on the reset
  // button.
  greenCameras.Leave();
  OnGreenCamera();
}

// Returns while the load may still be running; `onMapCoverageLoaded` marks its end. No event
// follows if the chat covers the course or if there is no target view to zoom to.
void MinimapCommand::ApplyCameraZoom(LoadingBar loadingBar) { StartRoutine(CameraZoom(loadingBar)); }

// The golfer's view must be back within this frame, because the shot's reply follows at once and clears the cache.
void MinimapCommand::ResetCameraZoom() {
  if (!inZoom) return;
  const CoverageDef* view = CameraLogic::FindAvatarCamera();
  // `ZoomIn` has already asked the cache to prepare this view. If it isn't cached, the zoom below
  // simply loads it.
  if (CoverageLoader* cached = view ? CoverageLoaderCache::Find(*view) : nullptr) cached->CanActivate();
  ApplyCameraZoom(LoadingBar::Hidden);
}

// Switches the view either way, but shows the loading bar only on the way back to the golfer.
void MinimapCommand::FTEPuttView() { ApplyCameraZoom(inZoom ? LoadingBar::Shown : LoadingBar::Hidden); }

bool MinimapCommand::ResetForPuttView() {
  // With the chat over the course `CameraZoom` would return at once without an event, so the
  // caller must be told not to wait for one.
  if (IsInitDisplay() || (inZoom && MPChatCommand::CoversCourse())) return false;
  if (inZoom) {
    ApplyCameraZoom(LoadingBar::Hidden);
  } else {
    InitGreenCameraIndex();
    StartRoutine(LoadCoverage(GetNextGreenCamera(0), LoadingBar::Hidden, CameraIcons::Hide));
  }
  return true;
}

Routine MinimapCommand::CameraZoom(LoadingBar loadingBar) {
  if (MPChatCommand::CoversCourse()) co_return;
  if (inZoom) {
    co_await ZoomOut(loadingBar);
  } else {
    co_await ZoomIn(loadingBar);
  }
}

Routine MinimapCommand::ZoomIn(LoadingBar loadingBar) {
  // `SetUI` normally fills this in after a return to the golfer, and `SwitchToCamera` replaces it
  // with the chosen camera. The lookup here serves when neither has left a view.
  if (!lastSelectedCamera) lastSelectedCamera = CopyOfView(CameraLogic::FindZoomCamera());
  if (!lastSelectedCamera) co_return;
  requestedMapDisplay = MapDisplay::Zoom;
  if (loadingBar == LoadingBar::Shown) onMapNotify.Raise(Notification::MiniMapZoom);
  labelText = ZuzuStrings::reverseView();
  co_await LoadCoverage(lastSelectedCamera, loadingBar, CameraIcons::Hide);
  // A declined load ends in `ZoomOut`, which sets the display back to `Init`. That is how this
  // routine learns that the golfer is on screen again.
  inZoom = requestedMapDisplay != MapDisplay::Init;
  if (!inZoom) co_return;  // the view was declined
  if (const CoverageDef* wayBack = CameraLogic::FindAvatarCamera()) CoverageLoaderCache::Prepare(*wayBack);
  // Only cameras that exist get a key: four cameras give four keys, nine give six.
  for (int i = 0; i < std::min(minimapPanel->cameras->CameraCount(), cameraKeyCount); ++i)
    click->AttachKey(CameraKey(i));
}

Routine MinimapCommand::ZoomOut(LoadingBar loadingBar) {
  requestedMapDisplay = MapDisplay::Init;
  if (loadingBar == LoadingBar::Shown) onMapNotify.Raise(Notification::MiniMapAvatar);
  labelText = ZuzuStrings::avatarView();
  co_await LoadCoverage(CopyOfView(CameraLogic::FindAvatarCamera()), loadingBar, CameraIcons::Hide);
  inZoom = false;
  // Detaches all the keys and not just those of the present buttons, because the load may have
  // rebuilt the buttons and changed their number.
  for (int i = 0; i < cameraKeyCount; ++i) click->DetachKey(CameraKey(i));
}

// Choosing the current camera again does nothing, which avoids a needless reload. `ZoomCam` makes
// `SetUI` show the existing buttons after the load, where `Init` would rebuild them and lose the
// selection.
void MinimapCommand::SwitchToCamera(MinimapCamera* camera) {
  if (!camera || !camera->coverageDef || camera == minimapPanel->cameras->currentSelectedCamera) return;
  requestedMapDisplay = MapDisplay::ZoomCam;
  lastSelectedCamera = camera->coverageDef;
  if (MinimapCamera* before = std::exchange(minimapPanel->cameras->currentSelectedCamera, camera)) before->Unselect();
  onMapNotify.Raise(Notification::MinimapGlamour);
  labelText = ZuzuStrings::zoomView();
  StartRoutine(LoadCoverage(camera->coverageDef, LoadingBar::Shown, CameraIcons::Keep));
  camera->Select();
}

void MinimapCommand::InitGreenCameraIndex() {
  if (greenCameras.Begin(CopyOfView(CameraLogic::FindAvatarCamera()))) OnGreenCamera();
}

void MinimapCommand::OnGreenCamera() {
  // The panel is null until `RunInternal` has made it.
  if (minimapPanel) minimapPanel->EnableCameraResetButton(!greenCameras.IsAtBeginning());
  SetAdvancedPutting(GameLogic::IsLocalPlayerActive());
}

std::optional<CoverageDef> MinimapCommand::GetNextGreenCamera(int direction) {
  auto next = greenCameras.GetNextGreenCamera(direction);
  if (next) OnGreenCamera();
  return next;
}

Routine MinimapCommand::CameraRotate(int direction) {
  labelText = direction == 0 ? ZuzuStrings::avatarView() : ZuzuStrings::zoomView();
  // The ring moves on before the load starts, so the buttons that `LoadCoverage` updates already
  // match the new view.
  co_await LoadCoverage(GetNextGreenCamera(direction), LoadingBar::Shown, CameraIcons::Hide);
}

// Without a view the picture stays, but the events are still raised for listeners that wait for the load.
Routine MinimapCommand::LoadCoverage(std::optional<CoverageDef> coverageDef, LoadingBar loadingBar, CameraIcons icons) {
  using enum MinimapCameras::CameraDisplay;
  // Lives until the routine ends, so it covers every wait below and also the early return.
  const KeysOff untilItStands(KeysOff::Which::Round);
  click->EnableAllButtons(false);
  minimapPanel->FadeCameraSwitch(MinimapPanel::Fade::Out);
  minimapPanel->cameras->ShowAdditionalCameras(icons == CameraIcons::Keep ? IconsOnly : Hidden);
  UpdateGreenButtons(coverageDef);
  if (loadingBar == LoadingBar::Shown) co_await minimapPanel->ShowLoadingBar(labelText);

  if (coverageDef) {
    const auto load = LoadCoverageCommand::Create(this, *coverageDef, LoadCoverageCommand::Flags::Activate);
    // Compares the views by value, because `coverageDef` is a copy and has no address in common
    // with the hole's data.
    const bool isGolfersView = coverageDef == CopyOfView(CameraLogic::FindAvatarCamera());
    load->importance = isGolfersView ? Importance::Needed : Importance::Declinable;
    load->onComplete.Add(this, [](BaseCommand*) { CameraLogic::SetPanForShotSetup(); });
    co_await Call(load);
    // `ZoomOut` runs a whole load of its own, with its own controls and events. Returning here
    // keeps `onMapCoverageLoaded` from being raised twice for one request.
    if (load->isDeclined) co_return co_await ZoomOut(loadingBar);  // the golfer's view can't be declined
  }
  SetAimerReverseView(inZoom);
  co_await Seconds(0.2);

  if (loadingBar == LoadingBar::Shown) {
    onMapNotify.Raise(Notification::MiniMapLoadComplete);
    co_await minimapPanel->HideLoadingBar();
    // Only a load with a loading bar updates the numbered cameras. A silent one leaves them
    // hidden, as they were set above.
    SetUI();
  } else {
    click->EnableAllButtons(true);
  }
  ShowControls();
  // Comes last, so listeners find the buttons and controls already settled.
  onMapCoverageLoaded.Raise();
}

void MinimapCommand::UpdateGreenButtons(const std::optional<CoverageDef>& coverageDef) {
  if (!GameLogic::IsOnGreen(true) || FTEStatusManager::IsFTE()) {
    minimapPanel->EnableRotateCameraButtons(false);
    minimapPanel->EnableCameraResetButton(false);
    return;
  }
  // On the green the zoom state is taken from the view itself, before the load, so the buttons
  // below can go by it.
  inZoom = coverageDef && coverageDef == CopyOfView(CameraLogic::FindZoomCamera());
  const bool isAvatarView = !inZoom && coverageDef == CopyOfView(CameraLogic::FindAvatarCamera());
  if ((inZoom || isAvatarView) && greenCameras.GoTo(*coverageDef)) OnGreenCamera();
  if (inZoom || isAvatarView) minimapPanel->EnableRotateCameraButtons(true);
  // Every view but the golfer's offers a way back. This comes after `OnGreenCamera`, whose choice
  // goes by the ring alone, and has the last word.
  minimapPanel->EnableCameraResetButton(!isAvatarView);
}

void MinimapCommand::SetUI() {
  if (requestedMapDisplay == MapDisplay::Init) {
    lastSelectedCamera = CopyOfView(CameraLogic::FindZoomCamera());
    minimapPanel->cameras->ShowAdditionalCameras(MinimapCameras::CameraDisplay::Hidden);
    minimapPanel->cameras->ResetGlamourCameras();
  } else {
    minimapPanel->cameras->ShowAdditionalCameras(MinimapCameras::CameraDisplay::Shown);
  }
  if (!IsDrivingTutorial()) click->EnableAllButtons(true);
}

// The argument isn't needed, because `TakesInput` asks for the lock itself.
void MinimapCommand::SetLockInputInternal(bool) { ShowControls(); }

// Both the main loop and `ShowControls` go by this, so what is shown and what is accepted agree.
// Whatever changes one of these conditions should call `ShowControls` afterwards.
bool MinimapCommand::TakesInput() const {
  return isShotSetUp && !IsInputLocked() && GameLogic::HasGameSession() && !GameLogic::IsInAdvancedPuttingView();
}

// Shows the buttons beside the map only while they take input.
void MinimapCommand::ShowControls() {
  if (!minimapPanel) return;
  minimapPanel->FadeCameraSwitch(TakesInput() ? MinimapPanel::Fade::In : MinimapPanel::Fade::Out);
  click->EnableAllColliders(TakesInput());
}

void MinimapCommand::OnSuspend() {
  minimapPanel->mapRoot->SetActive(false);
  minimapPanel->Hide(true);
}

void MinimapCommand::OnResume() {
  click->PopAll();  // drops keys that were meant for the screen in front
  minimapPanel->Hide(false);
  minimapPanel->mapRoot->SetActive(true);
  ShowControls();
}

void MinimapCommand::Destroyed() {
  // The meter is shared and may outlive this command, and its handler would then call into a
  // destroyed object.
  if (localSwingMeter) localSwingMeter->onUpdate.RemoveAll(this);
}
