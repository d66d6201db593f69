#include "account/signup/SignUpCommand.h"

#include "account/signin/AutoLoginCommand.h"
#include "account/signup/GetCaptchaCommand.h"
#include "core/strings/StringTable.h"
#include "net/api/account/DeleteLoginCookieRequest.h"
#include "net/api/account/SignUpRequest.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "state/session/SessionLogic.h"

using StringTable::GetString;
using RequestResult = ExecuteRequestCommand::Result;

Ref<SignUpCommand> SignUpCommand::Create(BaseCommand* parent, const Ref<SignUpRequest>& request, const Kind& kind) {
  const auto command = TypedBaseCommand::Create(parent);
  command->request = request;
  command->kind = kind;
  return command;
}

Routine SignUpCommand::RunInternal() {
  const bool isForgotten =
      co_await Send(this, New<DeleteLoginCookieRequest>(),
                    {.message = GetString(kind.preparing), .allowCancel = CancelFlags::AfterError});
  if (!isForgotten) co_return;

  const auto captcha = GetCaptchaCommand::Create(this, request->username, kind.starting);
  captcha->isForDevice = !request->deviceId.empty();
  co_await Call(captcha);
  if (!captcha->answer) co_return;
  request->captcha = *captcha->answer;

  const auto runner = ExecuteRequestCommand::Create(this, request, GetString(kind.creating));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  runner->shouldShowFailure = kind.shouldShowFailure;
  co_await Call(runner);
  answer = runner->result;
  if (answer == RequestResult::Success) co_await SignIn();
}

Routine SignUpCommand::SignIn() {
  LoginLogic::PrepareForPlayer(request->response->jexCookie, kind.account);
  EventLogic::LogRegistration(request->provider);
  const auto login = co_await Call(AutoLoginCommand::Create(this));
  isSignedIn = login->result == AutoLoginCommand::CommandResult::Success;
  if (login->result != AutoLoginCommand::CommandResult::Suspended) co_return;
  refusal = SignUpError{.errorMessage = LoginError{LoginError::Reason::Disabled}.Text()};
  SessionLogic::AbandonSignIn();
}
