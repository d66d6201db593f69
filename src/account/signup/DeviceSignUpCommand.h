#pragma once
#include "account/signup/SignUpErrors.h"
#include "core/commands/TypedBaseCommand.h"

// Creates an account: for this device only and without a password, or for all devices with an e-mail address and a
// password.
class DeviceSignUpCommand final : public TypedBaseCommand<DeviceSignUpCommand> {
 public:
  enum class CommandResult { Failure, Success };

  static Ref<DeviceSignUpCommand> Create(BaseCommand* parent, const std::string& selectedName,
                                         const std::string& email = {}, const std::string& password = {});

  CommandResult result = CommandResult::Failure;
  std::optional<SignUpError> signUpErrorData;  // empty: no specific error

 private:
  Routine RunInternal() override;
  Ref<SignUpRequest> CreateSignUpRequest() const;
  enum class Freeing { Done, OwnerUnknown, CalledOff, Failed };
  RoutineOf<Freeing> FreeDevice();
  RoutineOf<bool> ConfirmAccountLoss(std::string owner);

  std::string selectedName, email, password;
};
