#pragma once
#include "core/commands/TypedBaseCommand.h"

// The older registration for push messages, which no flow runs: it waits some seconds for an id, and keeps it.
class RegisterGCMCommand final : public TypedBaseCommand<RegisterGCMCommand> {
 public:
  void GCMRegistrationSucceded(const std::string& registrationId);
  void GCMRegistrationFailed(const std::string& error);
  Routine SendDeviceToken();

 private:
  Routine RunInternal() override;

  bool waitingForToken = false;
};
