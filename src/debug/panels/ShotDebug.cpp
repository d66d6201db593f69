/*
 * Opens a debug panel during shot setup and toggles it on input. The process-wide flag outlives
 * this component, so Created can reopen the panel for the next shot, while debugPanel tells
 * whether one is open now.
 */
#include "debug/panels/ShotDebug.h"

#include "debug/console/DebugInput.h"
#include "debug/panels/DebugPanel.h"
#include "debug/panels/SwingDeviceDebugPanel.h"
#include "debug/panels/SwingMeterDebug.h"
#include "engine/input/Input.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "state/devices/SwingTraits.h"
#include "ui/PanelLogic.h"

static ProcessWide<bool> showDebugPanel;

void ShotDebug::AddTo(SetupShotCommand& setup) {
  setup.gameObject->AddPrepared<ShotDebug>([&](ShotDebug& added) { added.setup = &setup; });
}

void ShotDebug::Created() {
  if (*showDebugPanel || SwingMeterLogic::IsDebugShot()) Open();
}
void ShotDebug::Destroyed() { PanelLogic::DestroyPanel(debugPanel); }

void ShotDebug::Open() {
  // The cast gives both branches a common type, as the two functions return different panels.
  debugPanel = CurrentSwing().hasMeter ? Ref<BasePanel>(CreateDebugPanel()) : CreateSwingDeviceDebugPanel();
}
void ShotDebug::Close() {
  PanelLogic::DestroyPanel(debugPanel);
  // Update takes a null reference to mean closed.
  debugPanel = nullptr;
}

// Requires a touch that has just begun, so holding three fingers does not toggle again on each
// frame.
static bool IsThirdFingerNew() {
  const auto& touches = Input::Touches();
  return touches.size() == 3 && std::ranges::count(touches, Touch::Phase::Began, &Touch::phase) > 0;
}

void ShotDebug::Update() {
  // The new state follows from the panel, not from the flag, since Created may have opened it for
  // a debug shot while the flag was false.
  if (DebugInput::WasPressed(KeyCode::M) || IsThirdFingerNew()) {
    *showDebugPanel = !debugPanel;
    if (*showDebugPanel) {
      Open();
    } else {
      Close();
    }
  }
  // Hidden together with the shot panel: behind menus and while the ball flies.
  if (debugPanel && setup) debugPanel->Activate(setup->GetShotPanelVisibility());
}
