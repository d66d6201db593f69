/*
 * Wraps a request in a command that shows a message while ExecuteRequestCommand does the sending,
 * then passes on its result. Until the run has ended, the result reads Success, so look at it only
 * afterwards.
 */
#include "net/transport/game/InSwingDeviceSessionRequestCommand.h"

#include "core/strings/StringTable.h"
#include "net/transport/ServerError.h"
#include "net/transport/game/RavorerRequest.h"

Ref<InSwingDeviceSessionRequestCommand> InSwingDeviceSessionRequestCommand::Create(BaseCommand* parent,
                                                                                   const Ref<RavorerRequest>& request,
                                                                                   const std::string& displayString) {
  const auto command = TypedBaseCommand::Create(parent);
  command->request = request;
  command->message = StringTable::GetString(displayString);
  return command;
}

// True for the first try only, so a second refusal of the session can't cause endless renewals.
bool InSwingDeviceSessionRequestCommand::TryReconnect(const RavorerRequest& request, int tryCount) {
  return request.errorCode == ServerError::PlayerSwingDeviceSessionNotValid && tryCount == 0;
}

Routine InSwingDeviceSessionRequestCommand::RunInternal() {
  const auto runner = ExecuteRequestCommand::Create(this, request);
  // Copies just the SendOptions part, including the message; it must happen before the runner
  // starts.
  static_cast<SendOptions&>(*runner) = *this;
  result = (co_await Call(runner))->result;
}
