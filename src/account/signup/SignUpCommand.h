#pragma once
#include <optional>

#include "account/LoginLogic.h"
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/ExecuteRequestCommand.h"

class Request;
class SignUpRequest;

// Makes an account of any kind and signs its player in. The caller tells the player what was wrong.
class SignUpCommand final : public TypedBaseCommand<SignUpCommand> {
 public:
  struct Kind {
    const char *preparing, *starting, *creating;  // string table keys of the progress texts
    LoginLogic::Account account;
    bool (*shouldShowFailure)(const Request&);
  };
  static Ref<SignUpCommand> Create(BaseCommand* parent, const Ref<SignUpRequest>& request, const Kind& kind);

  bool isSignedIn = false;
  std::optional<ExecuteRequestCommand::Result> answer;  // none: the request was never sent
  std::optional<SignUpError> refusal;                   // set if the account exists, but its player can't sign in

 private:
  Routine RunInternal() override;
  Routine SignIn();

  Ref<SignUpRequest> request;
  Kind kind{};
};
