#pragma once
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"

// Makes an account: one that belongs to this device and needs no password, or one that an e-mail address and a password
// open everywhere.
class DeviceSignUpCommand final : public TypedBaseCommand<DeviceSignUpCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<DeviceSignUpCommand> Create(BaseCommand* parent, const std::string& selectedName,
                                         const std::string& email = {}, const std::string& password = {});

  CommandResult result = CommandResult::Failure;
  std::optional<SignUpError> signUpErrorData;  // none: the request in general didn't work

 private:
  Routine RunInternal() override;
  Ref<SignUpRequest> CreateSignUpRequest() const;
  enum class Freeing { Done, OwnerUnknown, CalledOff, Failed };
  RoutineOf<Freeing> FreeDevice();
  RoutineOf<bool> MayLose(std::string owner);

  std::string selectedName, email, password;
};
