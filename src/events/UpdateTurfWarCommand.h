#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/transport/Send.h"

// Requests the state of the turf war between the player's club and its opponent.
class UpdateTurfWarCommand final : public TypedBaseCommand<UpdateTurfWarCommand> {
 public:
  bool isAnswered = false, hasNews = false;
  SendOptions options;

 private:
  Routine RunInternal() override;
};
