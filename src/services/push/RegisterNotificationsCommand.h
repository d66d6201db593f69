#pragma once
#include "core/commands/TypedBaseCommand.h"

// Subscribes to push messages, and tells the server each token that the device is given. It never exits.
class RegisterNotificationsCommand final : public TypedBaseCommand<RegisterNotificationsCommand> {
 private:
  void OnRun() override;
  void SubscribeToMessagingEvents();
  void OnTokenReceived(const std::string& token);
  Routine SendToken(std::string token);
};
