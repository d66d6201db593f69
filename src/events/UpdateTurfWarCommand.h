#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/Send.h"

// Asks how the contest between the player's club and another one stands.
class UpdateTurfWarCommand final : public TypedBaseCommand<UpdateTurfWarCommand> {
 public:
  bool isAnswered = false, hasNews = false;
  SendOptions options;

 private:
  Routine RunInternal() override;
};
