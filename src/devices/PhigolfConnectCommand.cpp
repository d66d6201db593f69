/*
 * Brings the sensor from selection to readiness, or leads the player out of device play. Sensor
 * events only change dialogState; a separate loop reads that state each frame, shows the matching
 * view and handles clicks, so events never touch the panel directly. The steps run in order:
 * handset check, claim of the process-wide flag, selection, permissions, subscription, then the
 * loop. Refused permissions, an unsuitable handset and a cancelling click all end in GiveUp.
 */
#include "devices/PhigolfConnectCommand.h"

#include "core/app/FrontEnd.h"
#include "core/commands/CommandHook.h"
#include "core/logging/DebugUtils.h"
#include "devices/GivingUpDevice.h"
#include "devices/PhigolfConnectPanel.h"
#include "engine/object/Waits.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/device/DeviceLogic.h"
#include "ui/links/DynamicPermissionCommand.h"

void PhigolfConnectCommand::Log(const std::string& text) const { DebugUtils::Log("PhigolfConnectCommand: " + text); }

Routine PhigolfConnectCommand::RunInternal() {
  // Returns before the flag is claimed, so an unsupported handset never blocks another command.
  if (!SwingDeviceLogic::isPhigolfSupported() && !SwingDeviceManager::isConnectionSimulated()) {
    co_return co_await ExplainHandset();
  }
  // Only one command may drive the sensor. A second one waits until the first is destroyed and
  // then ends without a result of its own; its caller has to look at the device.
  if (*connectionRunning) {
    Log("Connection already running: waiting on result");
    co_await Until([] { return !*connectionRunning; });
    co_return;
  }
  *connectionRunning = isRunning = true;
  // Selection must come first, because the next lines read the manager's current device.
  SwingDeviceManager::SelectDevice(SwingDeviceType::Phigolf);
  SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::Phigolf);
  device = dynamic_cast<PhigolfSwingDevice*>(SwingDeviceManager::Device());
  if (device->isDeviceReady()) co_return Log("RunInternal -- Exiting -- Device is currently ready");

  ShowPanel();
  if (!co_await AskForPermissions()) {
    Log("Exitting because permissions were not granted");
    co_return co_await GiveUp();
  }
  // Subscribed before Connect is called, so that the states it reports at once aren't missed.
  device->OnStateChanged.Add(this, &PhigolfConnectCommand::ChangeDialogState);
  if (SwingDeviceManager::isConnectionSimulated()) StartRoutine(PlaySensor());
  // In the listed states no connection is under way, so a search is started. In others the sensor
  // is already busy or further on, and its present state is simply taken over.
  switch (device->currentState()) {
    case SensorState::INITIALIZED:
    case SensorState::SEARCHING:
    case SensorState::NOT_FOUND:
    case SensorState::LOST_CONNECTION: Reconnect(); break;
    default: ChangeDialogState();
  }
  co_await ConnectWithPanels();
}
// Releases the flag only if this instance claimed it. A waiting command that is destroyed must not
// free the flag of the one that is still connecting.
void PhigolfConnectCommand::Destroyed() {
  if (isRunning) *connectionRunning = false;
}

void PhigolfConnectCommand::ShowPanel() {
  panel = OwnPanel(this, CreatePhigolfConnectPanel());
  clicks = panel->CreateClickListener();
}

// Simulates a sensor with the developers' console commands.
Routine PhigolfConnectCommand::PlaySensor() {
  // Runs beside the panel loop, one piece of news per second, so each state can be seen.
  for (const char* news : {"scanning", "found", "connected", "firmware", "auth", "deviceinfo"}) {
    co_await Seconds(1);
    CommandHook::onCommand->Raise({"phigolf", news});
  }
  CommandHook::onCommand->Raise({"phigolf", "battery", "50"});
}

Routine PhigolfConnectCommand::ExplainHandset() {
  ShowPanel();
  using enum PhigolfConnectPanel::View;
  // If the hardware meets the requirements, the system's API level must be the reason for the
  // refusal.
  panel->Show(SwingDeviceLogic::phigolfMeetsDeviceSpec() ? MinimumAPI : MinimumSpec);
  co_await clicks;
  co_await GiveUp();
}

// Asks one question after another and stops at the first refusal. True if all permissions for this
// API level are granted, or if none is required.
RoutineOf<bool> PhigolfConnectCommand::AskForPermissions() {
  struct Permission {
    int from, to;  // API levels that require the permission
    const char *name, *text;
  };
  // Both limits are inclusive. Level 28 asks for storage and coarse location, level 30 only for
  // fine location, and level 33 for the two Bluetooth permissions.
  static constexpr Permission permissions[]{{0, 28, "WRITE_EXTERNAL_STORAGE", "write"},
                                            {0, 28, "ACCESS_COARSE_LOCATION", "location"},
                                            {29, 30, "ACCESS_FINE_LOCATION", "location"},
                                            {31, 999, "BLUETOOTH_SCAN", "bluetoothscan"},
                                            {31, 999, "BLUETOOTH_CONNECT", "bluetoothconnect"}};
  panel->Show(PhigolfConnectPanel::View::CheckingPermissions);
  const int level = DeviceLogic::GetAndroidApiLevel();
  for (const Permission& permission : permissions) {
    if (level < permission.from || level > permission.to) continue;
    const auto question = DynamicPermissionCommand::Create(this);
    const std::string text = std::string("phigolf.") + permission.text;
    question->permission = permission.name;
    question->rationale = text + ".rationale";
    question->dontAskMessageHeader = text + ".dontask.header";
    question->dontAskMessageBody = text + ".dontask.body";
    question->depthOffset = 46;
    co_await Call(question);
    if (!question->permissionGranted) co_return false;
  }
  co_return true;
}

// ---- Sensor states

void PhigolfConnectCommand::Reconnect() {
  Log("HandleSearching");
  // The device is null after it has been deselected; then nothing happens.
  if (device) device->Connect();
}

// Some reported states aren't shown to the player.
void PhigolfConnectCommand::ChangeDialogState() {
  // Filters the reported state by the one that is shown. dialogState can therefore differ from the
  // device's state, and the panel loop relies on dialogState alone.
  const SensorState before = dialogState, reported = device->currentState();
  switch (reported) {
    case SensorState::CONNECTING:  // the sensor may already be connecting when the command begins
      if (before == SensorState::SEARCHING || before == SensorState::UNINITIALIZED) dialogState = reported;
      break;
    case SensorState::NOT_FOUND:
    case SensorState::LOST_CONNECTION:
      // A connection lost during an update means that the update failed. After a finished or
      // failed update, or while charging, the loss is ignored, so that the player can still read
      // that message.
      if (before == SensorState::FIRMWARE_UPDATING) {
        dialogState = SensorState::FIRMWARE_FAILED;
      } else if (before != SensorState::FIRMWARE_COMPLETED && before != SensorState::FIRMWARE_FAILED &&
                 before != SensorState::CHARGING) {
        dialogState = reported;
      }
      break;
    case SensorState::READY_FOR_COMMANDS:
      // A charging sensor doesn't count as ready; otherwise the loop would report success and end
      // the command.
      if (before != SensorState::CHARGING) dialogState = reported;
      break;
    default: dialogState = reported;
  }
  Log("ChangeState: old " + NameOf(before) + " potential " + NameOf(reported) + " result " + NameOf(dialogState));
  // Goes on only if the sensor starts connecting after a search had already failed. The search is
  // then started again. The nested call for the new search stops at this line, since it doesn't
  // report CONNECTING.
  if (reported != SensorState::CONNECTING || before != SensorState::NOT_FOUND) return;
  device->Connect();
  dialogState = before;  // `Connect` immediately reports a new search, which isn't shown either.
}

static bool IsSearching(PhigolfSwingDevice::State state) {
  return state == PhigolfSwingDevice::State::INIT_CONNECT || state == PhigolfSwingDevice::State::SEARCHING;
}

Routine PhigolfConnectCommand::ConnectWithPanels() {
  using View = PhigolfConnectPanel::View;
  static const std::map<SensorState, View> views{{SensorState::PERMISSION_FAILURE, View::AndroidPermissionFailure},
                                                 {SensorState::INIT_CONNECT, View::Searching},
                                                 {SensorState::SEARCHING, View::Searching},
                                                 {SensorState::CONNECTING, View::Connecting},
                                                 {SensorState::CONNECTED, View::Connecting},
                                                 {SensorState::FIRMWARE_AVAILABLE, View::FirmwareAvailable},
                                                 {SensorState::FIRMWARE_UPDATING, View::FirmwareUpdate},
                                                 {SensorState::FIRMWARE_COMPLETED, View::FirmwareSuccess},
                                                 {SensorState::FIRMWARE_FAILED, View::FirmwareFailed},
                                                 {SensorState::SLEEPING, View::Sleeping},
                                                 {SensorState::NOT_FOUND, View::NotFound},
                                                 {SensorState::LOST_CONNECTION, View::LostConnection},
                                                 {SensorState::CHARGING, View::DeviceCharging}};
  // Each pass shows one state and waits until it is over. A cancelling click is noticed when the
  // wait returns.
  while (!connectCancelled) {
    const SensorState shown = dialogState;
    if (shown == SensorState::READY_FOR_COMMANDS) {
      panel->ShowConnected(device->deviceModel());
      co_await Seconds(1);
      // The success view stays for a second. If the sensor drops out in that time, the loop
      // continues with the new state instead of ending as connected.
      if (dialogState == shown) co_return;
    } else if (const auto view = views.find(shown); view != views.end()) {
      if (!searchesUnasked || !IsSearching(shown)) panel->Show(view->second);  // automatic searches keep the old view
      co_await AwaitReadiness(shown);
    } else {
      // States without a view, such as UNINITIALIZED, leave the panel as it is and are looked at
      // again in the next frame.
      Log("Unknown device state: " + NameOf(shown));
      co_await NextFrame();
    }
  }
  co_await GiveUp();
}

// Waits for a click or a new sensor state; an offered update waits for a click. A missing sensor is searched for
// automatically, because matches don't wait.
Routine PhigolfConnectCommand::AwaitReadiness(SensorState shown) {
  const bool isMissed = shown == SensorState::NOT_FOUND || shown == SensorState::LOST_CONNECTION;
  // Polled rather than awaited, so that clicks and state changes still count during the three
  // seconds.
  const Seconds pause(3);
  for (;;) {
    // Clicks come before the state check, so a click isn't dropped when the state changes in the
    // same frame. Clicks on other objects are discarded.
    while (const Ref<GameObject> clicked = clicks->Pop()) {
      if (clicked->name != "Button1" && clicked->name != "Button2") continue;
      OnClick(clicked, shown);
      co_return;
    }
    if (shown == SensorState::FIRMWARE_UPDATING) panel->SetFirmwareUpdateRate(device->firmwarePercent());
    co_await NextFrame();
    // An offered update stays open even if the state moves on, because the player has to decide.
    if (dialogState != shown && shown != SensorState::FIRMWARE_AVAILABLE) co_return;
    if (!isMissed || pause.KeepWaiting()) continue;
    // Keeps the missing-sensor view, with its skip and retry buttons, during the new search. If
    // that fails too, the next pass waits three seconds and searches again.
    searchesUnasked = true;
    co_return Reconnect();
  }
}
void PhigolfConnectCommand::OnClick(const GameObject* clicked, SensorState shown) {
  // The view after a completed update has only the first button, labelled ok, which here means
  // continue. In other views the first button gives up.
  const bool goesOn = clicked->name == "Button2" || shown == SensorState::FIRMWARE_COMPLETED;
  if (goesOn) {
    // The player asked for this search, so the searching view may appear again.
    searchesUnasked = false;
    return Reconnect();
  }
  Log("HandleCancel");
  connectCancelled = true;
}

// Each path here has shown the panel before, which the restart branch needs. Without a restart the
// command ends once the session is dealt with, and the caller carries on without a device.
Routine PhigolfConnectCommand::GiveUp() {
  if (restartApplication) Reparent(nullptr);  // The client restarts even if the turn ends first.
  GivingUpDevice::Forget();
  co_await GivingUpDevice::EndSession(Ref<BaseCommand>(this));
  if (!restartApplication) co_return;
  panel->Hide(true);
  co_await GivingUpDevice::Tell(Ref<BaseCommand>(this), "phigolf", "phigolf.discoverfail");
  // Uses dialogState, since the device has been deselected by now.
  Log("DisplayRestartDialog -- State " + NameOf(dialogState) + " restarting application");
  FrontEnd::Restart();
}
