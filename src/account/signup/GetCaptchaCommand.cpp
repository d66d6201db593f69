#include "account/signup/GetCaptchaCommand.h"

#include "account/LoginLogic.h"
#include "core/strings/StringTable.h"
#include "net/api/account/GetCaptchaTokenRequest.h"
#include "net/transport/store/ZazUrazRequestHandler.h"

Ref<GetCaptchaCommand> GetCaptchaCommand::Create(BaseCommand* parent, const std::string& id, const char* messageKey) {
  const auto command = TypedBaseCommand::Create(parent);
  command->id = id;
  command->message = StringTable::GetString(messageKey);
  return command;
}

Routine GetCaptchaCommand::RunInternal() {
  const auto request = New<GetCaptchaTokenRequest>(id);
  const auto runner = ExecuteRequestCommand::Create(this, request, message);
  runner->showProgress = showProgress;
  runner->showFailureMessage = showFailure;
  runner->allowAutoRetry = allowAutoRetry;
  runner->allowCancel = allowCancel;
  co_await Call(runner);
  httpStatus = request->httpStatus.value_or(0);
  errorMessage = request->apiErrorMessage;
  result = runner->result;
  if (result != ExecuteRequestCommand::Result::Success) co_return;
  const std::string deviceId = isForDevice ? LoginLogic::GetDeviceID() : "";
  answer = ZazUrazRequestHandler::ProcessCaptchaToken(request->token, deviceId).value_or("");
}
