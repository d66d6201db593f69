#pragma once
#include "core/commands/TypedBaseCommand.h"

// Signs in with the cookie of the request handlers, from an earlier sign-in or a new account. The account is then bound
// to this device.
class AutoLoginCommand final : public TypedBaseCommand<AutoLoginCommand> {
 public:
  // Suspended: the account is disabled. The request handlers keep its cookie for `OfferToReopen`.
  enum class CommandResult { Failure, Suspended, Success };
  CommandResult result = CommandResult::Failure;
  std::int32_t refusal = 0;  // the server's error number
  bool isCalledOff = false;  // cancelled by the player; needs no message

 private:
  Routine RunInternal() override;
  Routine SignIn();
  Routine LoadProfile();
};
