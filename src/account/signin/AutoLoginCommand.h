#pragma once
#include "core/commands/TypedBaseCommand.h"

// Signs in with the cookie that the transports hold: that of an earlier sign-in, or of an account just made. Binds the
// account to this device.
class AutoLoginCommand final : public TypedBaseCommand<AutoLoginCommand> {
 public:
  enum class CommandResult { Failure, Suspended, Success };  // Suspended: the account is disabled
  CommandResult result = CommandResult::Failure;
  bool isRefused = false;  // by the server, which will not take this cookie the next time either

 private:
  Routine RunInternal() override;
  Routine SignIn();
  Routine LoadProfile();
  Routine UpdateDevice();
};
