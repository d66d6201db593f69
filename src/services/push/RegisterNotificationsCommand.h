#pragma once
#include "core/commands/TypedBaseCommand.h"

// Subscribes to push messages, and sends each new device token to the server, until the player signs out.
class RegisterNotificationsCommand final : public TypedBaseCommand<RegisterNotificationsCommand> {
 private:
  void OnRun() override;
  void SubscribeToMessagingEvents();
  void OnTokenReceived(const std::string& token);
  Routine SendToken(std::string token);
};
