#pragma once
#include "account/LoginLogic.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/StringTable.h"

// Signs in a player whose account belongs to this device and has no password.
class DeviceLoginCommand final : public TypedBaseCommand<DeviceLoginCommand> {
 public:
  enum class CommandResult { Failure, Canceled, Success };

  static Ref<DeviceLoginCommand> Create(BaseCommand* parent, const std::string& /*userName*/) {
    return TypedBaseCommand::Create(parent);
  }

  CommandResult result = CommandResult::Failure;
  LoginError loginError;

 private:
  Routine RunInternal() override {
    NotBuilt("signing in by device");
    loginError.errorMessage = StringTable::GetExpandedString("SignUpRequest.required.password");
    co_return;
  }
};
