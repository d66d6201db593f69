#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Tells the server where to send push messages.
class RegisterNotificationsCommand final : public TypedBaseCommand<RegisterNotificationsCommand> {
 private:
  Routine RunInternal() override {
    NotBuilt("push messages");
    co_return;
  }
};
