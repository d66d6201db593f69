#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/session/SessionLogic.h"

// Signs the player in, by the saved cookie or through the sign-in screens. Ends when there is a player.
class LoginCommand final : public TypedBaseCommand<LoginCommand> {
 public:
  static Ref<LoginCommand> Create(BaseCommand* parent, bool /*bindUser*/, bool /*loggingOff*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("signing in");
    co_await Until([] { return SessionLogic::ActivePlayer() != nullptr; });
  }
};
