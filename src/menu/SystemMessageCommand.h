#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/deeplinks/DeepLink.h"

// Fetches the messages of the system that wait for the player and shows them one after the other.
class SystemMessageCommand final : public TypedBaseCommand<SystemMessageCommand> {
 public:
  bool urgentMessagesOnly = false;
  DeepLinkPtr deepLink;  // where the player wants to go after the last one

 private:
  Routine RunInternal() override {
    NotBuilt("system messages");
    co_return;
  }
};
