#include "account/networks/FacebookSignUpCommand.h"

#include "account/networks/FacebookManager.h"
#include "account/signup/SignUpCommand.h"
#include "core/config/EnvironmentConfig.h"
#include "net/api/account/SignUpRequest.h"

Ref<FacebookSignUpCommand> FacebookSignUpCommand::Create(BaseCommand* parent, const std::string& userName) {
  const auto command = TypedBaseCommand::Create(parent);
  command->userName = userName;
  return command;
}

Routine FacebookSignUpCommand::RunInternal() {
  static constexpr SignUpCommand::Kind kind{"webrequest.prepfacebooksignup", "webrequest.initfacebooksignup",
                                            "webrequest.procfacebooksignup", LoginLogic::Account::Saved,
                                            &LoginLogic::SignUpShouldErrorFilter};
  const auto request = New<SignUpRequest>();
  request->username = userName;
  request->provider = "Facebook";
  request->providerApp = EnvironmentConfig::Instance().apiKeys.socialApiKey;
  request->providerToken = FacebookManager::GetAccessToken().value_or("");
  request->requestCount = 1;
  const auto signUp = co_await Call(SignUpCommand::Create(this, request, kind));
  if (signUp->isSignedIn) result = CommandResult::Success;
  signUpErrorData = signUp->refusal;
  if (signUp->answer == ExecuteRequestCommand::Result::Failed)
    signUpErrorData = LoginLogic::HandleSignUpError(*request);
}
