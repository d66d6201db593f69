#pragma once
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"

// Makes an account for the player's identity on the social network.
class FacebookSignUpCommand final : public TypedBaseCommand<FacebookSignUpCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<FacebookSignUpCommand> Create(BaseCommand* parent, const std::string& userName);

  CommandResult result = CommandResult::Failure;
  std::optional<SignUpError> signUpErrorData;  // empty: no specific error

 private:
  Routine RunInternal() override;

  std::string userName;
};
