/*
 * Runs the search and the connection as a state machine: RunInternal loops over Discover, Connect
 * and AskToTryAgain until the state is Connected or the player gives up. Device callbacks and the
 * cancel button report by changing the state, and the routines wait for that change, so a step
 * ends the same way whatever caused it. A process-wide flag lets one instance work while others
 * wait for it. Listeners are removed from the device after each step, because steps can be
 * repeated.
 */
#include "devices/SkyTrakConnectCommand.h"

#include "core/app/FrontEnd.h"
#include "core/config/MobileConfigRepository.h"
#include "core/events/KeysOff.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "devices/GivingUpDevice.h"
#include "devices/SkyTrakConnectPanel.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "net/errors/ErrorDialogCommand.h"
#include "state/devices/SkyTrakSwingDevice.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/OwnPanel.h"

Routine SkyTrakConnectCommand::RunInternal() {
  // A second instance waits for the running one and then ends without an attempt of its own, so
  // its caller has to ask the device manager for the outcome.
  if (*connectionRunning) {
    co_await Until([] { return !*connectionRunning; });
    co_return;
  }
  *connectionRunning = isRunning = true;
  SwingDeviceManager::SelectDevice(SwingDeviceType::SkyTrak);
  SwingDeviceLogic::SetStartupSwingDevice(SwingDeviceType::SkyTrak);
  // Null if the selected device is of another type; the loop below is then skipped.
  device = dynamic_cast<SkyTrakSwingDevice*>(SwingDeviceManager::Device());
  if (SwingDeviceManager::isDeviceReady()) co_return;  // also when the connection is simulated

  multiLoaderPanel = MultiLoader::Create(this);
  connectPanel = OwnPanel(this, CreateSkyTrakConnectPanel());
  HoldBackKey();
  // One pass can lead from Discovering through Selecting to a connection. A search that timed out
  // is still Discovering at the end of the pass and starts again in the next one.
  while (device && state != State::Connected) {
    if (state == State::Discovering) co_await Discover();
    if (state == State::Selecting) co_await Connect();
    connectPanel->gameObject->SetActive(false);
    // Without the prompt, a failure ends the command here, with no question and no restart.
    if (state == State::Failed && !displayPromptOnFail) co_return GivingUpDevice::Forget();
    if (state == State::Failed) state = co_await AskToTryAgain();
    if (state != State::Cancelled) continue;
    EndHold(noWayBack);
    co_return co_await GiveUp();
  }
}
void SkyTrakConnectCommand::Destroyed() {
  if (question) question->Destroy();
  // A waiting instance must leave the flag alone, or its end would let another connection start
  // beside the running one.
  if (isRunning) *connectionRunning = false;
}
void SkyTrakConnectCommand::OnSuspend() {
  EndHold(noWayBack);
  SuspendMany({question});
}
void SkyTrakConnectCommand::OnResume() {
  // After a cancel, RunInternal has already released the back key, so resuming must not take it
  // again.
  if (connectPanel && state != State::Cancelled) HoldBackKey();
  ResumeMany({question});
}
void SkyTrakConnectCommand::HoldBackKey() { BeginHold(this, noWayBack, KeysOff(KeysOff::Which::BackKey)); }

// Without canCancel the picture, the quit warning, the button label and the click handler are all
// dropped, as for the final message in Connect.
void SkyTrakConnectCommand::ShowProgress(const std::string& text, bool canCancel) {
  connectPanel->gameObject->SetActive(canCancel);
  multiLoaderPanel->Hide();
  multiLoaderPanel->SetMessage(canCancel ? GivingUpDevice::WithQuitWarning(text) : text);
  multiLoaderPanel->SetButtonLabel(canCancel ? StringTable::GetString("button.cancel") : "");
  multiLoaderPanel->SetOnClick(this, canCancel ? std::function<void()>([this] { state = State::Cancelled; }) : nullptr);
  multiLoaderPanel->Show();
}

// A timeOut of 0 or less waits without limit. After a timeout the state still equals step, which
// is how the callers recognise it: Discover is repeated, Connect turns it into a failure.
Routine SkyTrakConnectCommand::AwaitEndOf(State step) {
  const double timeOut = MobileConfigRepository::Vars().skyTrak.timeOut;
  const RealSeconds patience(timeOut);
  co_await Until([&] { return state != step || (timeOut > 0 && !patience.KeepWaiting()); });
}
// Waits while the device is still closing an earlier connection. It compares with the state at
// entry, so it serves both Discover and Connect and ends on a cancel. After the timeout the caller
// goes on regardless.
Routine SkyTrakConnectCommand::AwaitFormerConnection() {
  const double timeOut = MobileConfigRepository::Vars().skyTrak.timeOut;
  const RealSeconds patience(timeOut);
  const State step = state;
  co_await Until([&] {
    return state != step || !device || !device->isDisconnecting() || (timeOut > 0 && !patience.KeepWaiting());
  });
}

// Repeated after a timeout, until a monitor is found or the player cancels.
Routine SkyTrakConnectCommand::Discover() {
  ShowProgress(StringTable::GetString("skytrak.lookingForDevices"), true);
  co_await AwaitFormerConnection();
  if (state != State::Discovering || !device) co_return;
  isAway = true;
  device->OnDiscover.Add(this, [this](const std::vector<std::string>& names) {
    isAway = names.empty();
    if (!isAway) selectedDevice = names.front();
    state = isAway ? State::Failed : State::Selecting;
  });
  device->OnDiscoverFailed.Add(this, [this](const std::string&) { state = State::Failed; });
  if (!device->Discover()) state = State::Failed;
  co_await AwaitEndOf(State::Discovering);
  if (device) device->OnDiscover.RemoveAll(this);
  if (device) device->OnDiscoverFailed.RemoveAll(this);
  multiLoaderPanel->Hide();
}

Routine SkyTrakConnectCommand::Connect() {
  state = State::Connecting;
  connectCount = 0;
  ShowProgress(Format(StringTable::GetString("skytrak.connectingToDevice"), {selectedDevice}), true);
  co_await AwaitFormerConnection();
  if (state != State::Connecting || !device) co_return;
  device->OnConnect.Add(this, [this] { state = State::Connected; });
  device->OnConnectFailed.Add(this, [this] {
    // With attempts at 3, the first two failures each start another try and the third sets Failed.
    // A try that can't be started fails at once.
    if (++connectCount >= attempts || !device->Connect(selectedDevice)) state = State::Failed;
  });
  if (!device->Connect(selectedDevice)) state = State::Failed;
  co_await AwaitEndOf(State::Connecting);
  if (device) device->OnConnect.RemoveAll(this);
  if (device) device->OnConnectFailed.RemoveAll(this);
  if (state == State::Connecting) state = State::Failed;
  multiLoaderPanel->Hide();
  if (state != State::Connected) co_return;
  ShowProgress(Format(StringTable::GetString("skytrak.connectedToDevice"), {selectedDevice}), false);
}

// The question closes by itself if the monitor connects late or comes back. A monitor that was visible all the time has
// refused the connection, because it is in use by another player.
RoutineOf<SkyTrakConnectCommand::State> SkyTrakConnectCommand::AskToTryAgain() {
  question = ErrorDialogCommand::Create(
      nullptr, StringTable::GetString("skytrak.unableToConnect"),
      GivingUpDevice::WithQuitWarning(StringTable::GetString("skytrak.unableToConnectMessage")),
      ErrorDialogCommand::Buttons{{ErrorDialogAction::Retry, StringTable::GetString("button.retry")},
                                  {ErrorDialogAction::Close, StringTable::GetString("button.cancel")}});
  question->Run();
  bool isBack = false;
  if (device) {
    device->OnDiscover.Add(this, [&](const std::vector<std::string>& names) {
      // The new reading is stored while the old one is compared: away before and found now gives
      // true, found both times gives false. A monitor that stayed visible is therefore not tried
      // again without the player's answer.
      isBack = std::exchange(isAway, names.empty()) && !isAway;
      if (isBack) selectedDevice = names.front();
    });
    device->OnDiscoverFailed.Add(this, [this](const std::string&) { isAway = true; });
  }
  const auto isAnswered = [&] {
    return !question->Wait().KeepWaiting() || SwingDeviceManager::isDeviceReady() || isBack;
  };
  // Searches again about every three seconds while the question is open. A search that can't start
  // counts as away, so a later one that finds a monitor treats it as back.
  while (!isAnswered()) {
    const RealSeconds pause(3);
    co_await Until([&] { return isAnswered() || !pause.KeepWaiting(); });
    if (!isAnswered() && device && !device->Discover()) isAway = true;
  }
  // These listeners refer to local variables of this routine, so they have to go before it
  // returns.
  if (device) device->OnDiscover.RemoveAll(this);
  if (device) device->OnDiscoverFailed.RemoveAll(this);
  const auto answer = question->result;
  question->Destroy();
  // A finished connection or a returned monitor outranks the answer. Any answer other than Retry
  // cancels.
  if (SwingDeviceManager::isDeviceReady()) co_return State::Connected;
  if (isBack) co_return State::Selecting;
  co_return answer == ErrorDialogAction::Retry ? State::Discovering : State::Cancelled;
}

Routine SkyTrakConnectCommand::GiveUp() {
  multiLoaderPanel->Hide();
  if (!restartApplication) co_return GivingUpDevice::Forget();
  Reparent(nullptr);  // The client restarts even if the turn ends first.
  co_await GivingUpDevice::Tell(Ref<BaseCommand>(this), "skytrak", "skytrak.discoverfail");
  GivingUpDevice::Forget();
  co_await GivingUpDevice::EndSession(Ref<BaseCommand>(this));
  FrontEnd::Restart();
}
