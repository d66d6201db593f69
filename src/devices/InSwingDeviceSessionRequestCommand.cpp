/*
 * Sends one request and repeats it at most once, when the server rejects the device session. A new
 * session is started between the two attempts and its id is written into the same request object.
 * Callers read the outcome from the result field afterwards.
 */
#include "devices/InSwingDeviceSessionRequestCommand.h"

#include "core/strings/StringTable.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "net/api/devices/InSwingDeviceSessionRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ServerError.h"
#include "state/devices/SwingDeviceSession.h"

Ref<InSwingDeviceSessionRequestCommand> InSwingDeviceSessionRequestCommand::Create(BaseCommand* parent,
                                                                                   const Ref<RavorerRequest>& request,
                                                                                   const std::string& displayKey) {
  const auto command = TypedBaseCommand::Create(parent);
  command->request = request;
  command->displayString = displayKey;
  return command;
}

// The retry condition, used both to hide the failure and to go on with the loop, so the two can't
// disagree.
bool InSwingDeviceSessionRequestCommand::TryReconnect(const RavorerRequest& request, int tryCount) {
  return request.errorCode == ServerError::PlayerSwingDeviceSessionNotValid && tryCount == 0;
}

Routine InSwingDeviceSessionRequestCommand::RunInternal() {
  for (int tryCount = 0;; ++tryCount) {
    const auto runner = ExecuteRequestCommand::Create(this, request, StringTable::GetString(displayString));
    runner->allowCancel = allowCancel;
    // Evaluated for this attempt only: the first invalid session isn't reported, a second one is.
    runner->shouldShowFailure = [request = &*request, tryCount](const Request&) {
      return !TryReconnect(*request, tryCount);
    };
    co_await Call(runner);
    result = runner->result;
    if (result == ExecuteRequestCommand::Result::Success || !TryReconnect(*request, tryCount)) co_return;

    co_await Call(StartSwingDeviceSessionCommand::Create(this));
    const Guid& session = ClientSession::Instance().swingDeviceSession->id;
    // Here the result still holds the failure of the first attempt.
    if (!session) co_return;  // there is none, and the client is about to begin anew
    request->invocationId.reset();
    dynamic_cast<IInSwingDeviceSessionRequest&>(*request).ResetSwingDeviceSessionId(session);
  }
}
