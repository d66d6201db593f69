/*
 * Fetches orders, which name a script to run, and reports on the run that follows. `FindOrder`
 * asks once, while `WaitForOrder` repeats the question until an order arrives. `Begin` stores the
 * id and name that the reports carry, and after `Forget` they end without sending anything. The
 * requests run as commands that a `ScopedCommand` holds while the routine waits.
 */
#include "debug/scripts/AutomationServer.h"

#include "core/logging/DebugUtils.h"
#include "data/MultiLoader.h"
#include "debug/scripts/ScopedCommand.h"
#include "engine/data/Format.h"
#include "net/transport/ExecuteRequestCommand.h"

// Orders

static AutomationServer::Order OrderIn(const GetScriptRequest& request) {
  const auto& order = request.response;
  // A missing reply, another result and an empty script name all count as no order.
  const bool isThere = order && order->result == GetScriptRequest::Result::SUCCESS && !order->script.empty();
  return isThere ? order : nullptr;
}

static Ref<ExecuteRequestCommand> AskForOrder(const Ref<GetScriptRequest>& request) {
  auto sending = ExecuteRequestCommand::Create(nullptr, request, "Get automation script");
  sending->allowCancel = ExecuteRequestCommand::AfterError;
  return sending;
}

RoutineOf<AutomationServer::Order> AutomationServer::FindOrder() {
  const auto request = New<GetScriptRequest>();
  const auto sending = AskForOrder(request);
  const ScopedCommand scope{sending};
  co_await sending->RunAndWait();
  const Order order = OrderIn(*request);
  // Tells an answer without a script from a failed request, for which this warning would be wrong.
  const bool wasAnswered = sending->result == ExecuteRequestCommand::Result::Success;
  if (wasAnswered && !order) DebugUtils::LogWarning("The automation server has no script.");
  co_return order;
}

// Failures are shown in the overlay, because a dialog would delay the next attempt.
static bool ShouldShowFailure(MultiLoader& overlay, const Request& request) {
  // Other requests keep their usual failure display. For this one, false suppresses it and the
  // overlay shows the reason instead.
  if (!dynamic_cast<const GetScriptRequest*>(&request)) return true;
  const auto tell = [&](const std::string& why) {
    overlay.SetMessage("Failed to contact automation server (" + why + ") -- retrying");
  };
  using enum Request::TransportError;
  if (request.transportError == LocalError) tell("LocalError");
  if (request.transportError == NoNetwork) tell("No network available");
  // Shows 0 if the reply had no status.
  if (request.transportError == RemoteError) tell(Format("HTTP Status: {0}", {request.httpStatus.value_or(0)}));
  return false;
}

namespace {
// Removes the overlay when the routine ends.
struct EndsOverlay {
  Ref<MultiLoader> overlay;
  ~EndsOverlay() { overlay->Destroy(); }
};
}  // namespace

RoutineOf<AutomationServer::Order> AutomationServer::WaitForOrder() {
  const EndsOverlay waiting{MultiLoader::Create()};
  waiting.overlay->SetMessage("Waiting for automation scripts");
  waiting.overlay->Show();
  for (;;) {
    // A new request for each attempt, so that no response or error remains from the last one.
    const auto request = New<GetScriptRequest>();
    const auto sending = AskForOrder(request);
    const ScopedCommand scope{sending};
    sending->showProgress = false;
    // The plain pointer stays valid because `waiting` is declared outside the loop and outlives
    // the command.
    sending->shouldShowFailure = [overlay = &*waiting.overlay](const Request& failed) {
      return ShouldShowFailure(*overlay, failed);
    };
    co_await sending->RunAndWait();
    if (const Order order = OrderIn(*request)) co_return order;
    // The pause follows a failure as well as an answer without a script.
    co_await Seconds(5);
  }
}

// Reports. Neither an overlay nor a dialog may cover what the script wants to press next.

void AutomationServer::Begin(const Order& order) {
  // Copies, so reports don't depend on the order itself.
  scriptId = order->scriptId;
  scriptName = order->script;
}
void AutomationServer::Forget() {
  scriptId.clear();
  scriptName.clear();
}

// The parameters are taken by value, because a routine can still need them after the caller's
// temporaries are gone. The result isn't checked: a lost report doesn't stop the script.
static Routine SendReport(Ref<Request> request, std::string message) {
  const auto sending = ExecuteRequestCommand::Create(nullptr, request, message);
  const ScopedCommand scope{sending};
  sending->showProgress = sending->showFailureMessage = false;
  co_await sending->RunAndWait();
}

Routine AutomationServer::RecordScriptStatus(bool isSuccess) {
  // Runs that were started by hand have no order and are not reported.
  if (scriptId.empty() || scriptName.empty()) co_return;
  const auto request = New<SetScriptStatusRequest>();
  request->scriptId = scriptId;
  request->scriptName = scriptName;
  request->status = isSuccess ? SetScriptStatusRequest::Status::SUCCESS : SetScriptStatusRequest::Status::FAILED;
  co_await SendReport(request, isSuccess ? "Set script status to success" : "Set script status to failed");
}

// By value, since `LogWarning` passes a temporary and doesn't wait for the routine.
Routine AutomationServer::RecordScriptLog(std::string message) {
  if (scriptId.empty() || scriptName.empty()) co_return;
  const auto request = New<AddLogMessageRequest>();
  request->scriptId = scriptId;
  request->scriptName = scriptName;
  request->message = std::move(message);
  co_await SendReport(request, "Record script log message");
}
