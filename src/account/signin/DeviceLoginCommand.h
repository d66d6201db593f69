#pragma once
#include "account/LoginLogic.h"
#include "core/commands/TypedBaseCommand.h"

class CheckProviderRequest;

// Signs in a player whose account belongs to this device and has no password. Shows no dialogs of its own: the caller
// tells the player.
class DeviceLoginCommand final : public TypedBaseCommand<DeviceLoginCommand> {
 public:
  enum class CommandResult { Failure, Canceled, Success };

  static Ref<DeviceLoginCommand> Create(BaseCommand* parent, const std::string& userName);

  CommandResult result = CommandResult::Failure;
  LoginError loginError;

 private:
  Routine RunInternal() override;
  Routine DeviceLogin(std::string captcha);
  void DeviceLoginRequestError(const CheckProviderRequest& request);

  std::string userName;
  bool isAccepted = false;
};
