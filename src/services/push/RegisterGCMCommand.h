#pragma once
#include "core/commands/TypedBaseCommand.h"

// The older registration for push messages: waits some seconds for an id, and stores it. Nothing in the game uses it
// yet.
class RegisterGCMCommand final : public TypedBaseCommand<RegisterGCMCommand> {
 public:
  void GCMRegistrationSucceded(const std::string& registrationId);
  void GCMRegistrationFailed(const std::string& error);
  Routine SendDeviceToken();

 private:
  Routine RunInternal() override;

  bool waitingForToken = false;
};
