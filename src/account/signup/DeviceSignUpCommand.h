#pragma once
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"

// Makes an account that belongs to this device and needs no password.
class DeviceSignUpCommand final : public TypedBaseCommand<DeviceSignUpCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<DeviceSignUpCommand> Create(BaseCommand* parent, const std::string& selectedName);

  CommandResult result = CommandResult::Failure;
  std::optional<SignUpError> signUpErrorData;  // none: the request in general didn't work

 private:
  Routine RunInternal() override;
  Ref<SignUpRequest> CreateSignUpRequest() const;
  enum class Freeing { Done, OwnerUnknown, Failed };
  RoutineOf<Freeing> FreeDevice();

  std::string selectedName;
};
