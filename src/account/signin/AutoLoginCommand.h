#pragma once
#include "core/commands/TypedBaseCommand.h"

// Signs in with the cookie that the transports hold: that of an earlier sign-in, or of an account just made. The
// account is then bound to this device.
class AutoLoginCommand final : public TypedBaseCommand<AutoLoginCommand> {
 public:
  // Suspended: the account is disabled. Its cookie stays on the transports for `OfferToReopen`.
  enum class CommandResult { Failure, Suspended, Success };
  CommandResult result = CommandResult::Failure;
  std::int32_t refusal = 0;  // the server's error number
  bool isCalledOff = false;  // by the player, who needs no reason

 private:
  Routine RunInternal() override;
  Routine SignIn();
  Routine LoadProfile();
};
