#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "data/MultiLoader.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/scripts/AutomationRequest.h"
#include "debug/scripts/ScopedCommand.h"
#include "engine/data/Format.h"
#include "engine/files/Settings.h"
#include "net/transport/ExecuteRequestCommand.h"

// What the runner does for a server that chooses the scripts.

static ProcessWide<bool> waitScriptInProgress;

void AutoScriptRunner::GetAndRunScript() {
  AutoScriptRunner& runner = Create();
  runner.BeginRun();
  runner.Reset();
  runner.StartRoutine(runner.GetAndRunScriptAux());
}

void AutoScriptRunner::WaitForAndRunScript() {
  AutoScriptRunner& runner = Create();
  if (std::exchange(*waitScriptInProgress, true)) return;
  runner.BeginRun();
  runner.Reset();
  Settings::Remove(PlayerPrefsKey::AutoLoginCookie);  // scripts begin signed out
  static constexpr const char* errorHandler = "WaitForScriptErrorHandler";
  runner.LoadScriptFromResources(errorHandler);
  runner.StartRoutine(runner.CallScriptByName(errorHandler));
  runner.StartRoutine(runner.WaitForAndRunScriptAux());
}

static bool HasOrder(const GetScriptRequest& request) {
  const auto& order = request.response;
  return order && order->result == GetScriptRequest::Result::SUCCESS && !order->script.empty();
}
std::string AutoScriptRunner::TakeOrder(const GetScriptRequest& request) {
  const GetScriptRequest::Response& order = *request.response;
  DebugUtils::Log("Loading script " + order.script + " id: " + order.scriptId);
  for (const SetVar& setvar : order.setvars) vars->RunSetVar(setvar);
  scriptId = order.scriptId;
  return scriptName = order.script;
}

Routine AutoScriptRunner::GetAndRunScriptAux() {
  const auto request = New<GetScriptRequest>();
  const auto sending = ExecuteRequestCommand::Create(nullptr, request, "Get automation script");
  const ScopedCommand scope{sending};
  sending->allowCancel = ExecuteRequestCommand::AfterError;
  co_await sending->RunAndWait();
  if (sending->result != ExecuteRequestCommand::Result::Success) co_return;
  if (!HasOrder(*request)) co_return LogWarning("The automation server has no script.");
  co_await RunScriptFileAux(TakeOrder(*request), "main");
}

namespace {
// The overlay goes with the routine that shows it.
struct EndsOverlay {
  Ref<MultiLoader> overlay;
  ~EndsOverlay() { overlay->Destroy(); }
};
}  // namespace

Routine AutoScriptRunner::WaitForAndRunScriptAux() {
  waitForAndRunMultiloader = MultiLoader::Create();
  waitForAndRunMultiloader->SetMessage("Waiting for automation scripts");
  waitForAndRunMultiloader->Show();
  const EndsOverlay waiting{waitForAndRunMultiloader};
  for (;;) {
    const auto request = New<GetScriptRequest>();
    const auto sending = ExecuteRequestCommand::Create(nullptr, request, "Get automation script");
    const ScopedCommand scope{sending};
    sending->allowCancel = ExecuteRequestCommand::AfterError;
    sending->showProgress = false;
    sending->shouldShowFailure = [this](const Request& failed) { return ShouldShowFailure(failed); };
    co_await sending->RunAndWait();
    if (HasOrder(*request)) {
      BeginRun();  // ends this routine, too, with its next rest
      StartRoutine(RunScriptFileAux(TakeOrder(*request), "main"));
      co_await NextFrame();
    }
    co_await Seconds(5);
  }
}

bool AutoScriptRunner::ShouldShowFailure(const Request& request) {
  if (!dynamic_cast<const GetScriptRequest*>(&request)) return true;
  const auto tell = [&](const std::string& why) {
    waitForAndRunMultiloader->SetMessage("Failed to contact automation server (" + why + ") -- retrying");
  };
  using enum Request::TransportError;
  if (request.transportError == LocalError) tell("LocalError");
  if (request.transportError == NoNetwork) tell("No network available");
  if (request.transportError == RemoteError) tell(Format("HTTP Status: {0}", {request.httpStatus.value_or(0)}));
  return false;
}

// Reports. Neither an overlay nor a dialog may cover what the script wants to press next.

static Ref<ExecuteRequestCommand> SendReport(const Ref<Request>& request, const std::string& message) {
  auto sending = ExecuteRequestCommand::Create(nullptr, request, message);
  sending->showProgress = sending->showFailureMessage = false;
  sending->Run();
  return sending;
}

Routine AutoScriptRunner::RecordScriptStatus(bool isSuccess) {
  if (scriptId.empty() || scriptName.empty()) co_return;
  const auto request = New<SetScriptStatusRequest>();
  request->scriptId = scriptId;
  request->scriptName = scriptName;
  request->status = isSuccess ? SetScriptStatusRequest::Status::SUCCESS : SetScriptStatusRequest::Status::FAILED;
  const auto sending = SendReport(request, isSuccess ? "Set script status to success" : "Set script status to failed");
  const ScopedCommand scope{sending};
  co_await sending->Wait();
}

Routine AutoScriptRunner::RecordScriptLog(std::string message) {
  if (scriptId.empty() || scriptName.empty()) co_return;
  const auto request = New<AddLogMessageRequest>();
  request->scriptId = scriptId;
  request->scriptName = scriptName;
  request->message = std::move(message);
  const auto sending = SendReport(request, "Record script log message");
  const ScopedCommand scope{sending};
  co_await sending->Wait();
}

void AutoScriptRunner::LogWarning(const std::string& message) {
  StartRoutine(RecordScriptLog("Warning -- " + message));
  DebugUtils::LogWarning("AutoScriptRunner: " + message);
}
