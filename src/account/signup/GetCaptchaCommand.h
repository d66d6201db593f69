#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

// Gets the captcha that account requests need as proof that a person sends them:
//   const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initsignup"));
//   if (!captcha->answer) co_return;
class GetCaptchaCommand final : public TypedBaseCommand<GetCaptchaCommand> {
 public:
  // `id` is a user name or a device's id, the message a key of the string table.
  static Ref<GetCaptchaCommand> Create(BaseCommand* parent, const std::string& id, const char* messageKey);

  bool showProgress = true;
  bool showFailure = true;  // otherwise the caller shows errors
  bool allowAutoRetry = true;
  unsigned allowCancel = ExecuteRequestCommand::AfterError;
  bool isForDevice = true;  // the answer holds the device's id

  std::optional<std::string> answer;  // empty if the request failed
  std::int32_t httpStatus = 0;
  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Failed;
  std::string errorMessage;  // from the server

 private:
  Routine RunInternal() override;

  std::string id, message;
};
