#include "account/recovery/SendPasswordMessageCommand.h"

#include "account/recovery/ForgotPasswordConfirmCommand.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/account/ForgotPasswordRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/store/ApiError.h"

Ref<SendPasswordMessageCommand> SendPasswordMessageCommand::Create(BaseCommand* parent, const std::string& email,
                                                                   const std::string& username,
                                                                   const char* preparingKey) {
  const auto command = TypedBaseCommand::Create(parent);
  command->email = email;
  command->username = username;
  command->preparingKey = preparingKey;
  return command;
}

Routine SendPasswordMessageCommand::RunInternal() {
  const auto request = New<ForgotPasswordRequest>(email);
  if (!username.empty()) {
    const auto captcha = GetCaptchaCommand::Create(this, email, preparingKey);
    captcha->isForDevice = false;
    request->captcha = (co_await Call(captcha))->answer.value_or("");
    request->username = username;
  }

  if (co_await Send(this, request,
                    {.message = StringTable::GetString("webrequest.sendingforgotemail"),
                     .shouldShowFailure = Except(ApiError::ForgotPw_UserHasNoEmail)})) {
    outcome = request->didSendEmail ? Outcome::Sent : Outcome::Refused;
    co_await Call(ForgotPasswordConfirmCommand::Create(this, email, request->didSendEmail));
  } else if (request->apiErrorCode == ApiError::ForgotPw_UserHasNoEmail) {
    outcome = Outcome::NoAddress;
  }
}
