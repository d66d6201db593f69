#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

// Account calls prove that a person makes them. Gets what such a call carries as its captcha:
//   const auto captcha = co_await Call(GetCaptchaCommand::Create(this, username, "webrequest.initsignup"));
//   if (!captcha->answer) co_return;
class GetCaptchaCommand final : public TypedBaseCommand<GetCaptchaCommand> {
 public:
  // `id` is a user name or a device's id, the message a key of the string table.
  static Ref<GetCaptchaCommand> Create(BaseCommand* parent, const std::string& id, const char* messageKey);

  bool showProgress = true;
  bool showFailure = true;  // otherwise the caller tells the player
  bool allowAutoRetry = true;
  unsigned allowCancel = ExecuteRequestCommand::AfterError;
  bool isForDevice = true;  // the answer holds the device's id

  std::optional<std::string> answer;  // none: it didn't work
  std::int32_t httpStatus = 0;
  ExecuteRequestCommand::Result result = ExecuteRequestCommand::Result::Failed;
  std::string errorMessage;  // the server's

 private:
  Routine RunInternal() override;

  std::string id, message;
};
