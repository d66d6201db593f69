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
    const char *preparing, *starting, *creating;  // keys of the texts that the player reads meanwhile
    LoginLogic::Account account;
    bool (*shouldShowFailure)(const Request&);
  };
  static Ref<SignUpCommand> Create(BaseCommand* parent, const Ref<SignUpRequest>& request, const Kind& kind);

  bool isSignedIn = false;
  std::optional<ExecuteRequestCommand::Result> answer;  // none: the request was never sent
  std::optional<SignUpError> refusal;                   // there is an account, but its player isn't let in

 private:
  Routine RunInternal() override;
  Routine SignIn();

  Ref<SignUpRequest> request;
  Kind kind{};
};
