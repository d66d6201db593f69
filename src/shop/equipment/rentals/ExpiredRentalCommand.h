#pragma once
#include "core/commands/TypedBaseCommand.h"

// A multiplayer game can't start with an expired rental in the bag. Sends the player to the equipment screen until the
// rental is removed or the player cancels.
class ExpiredRentalCommand final : public TypedBaseCommand<ExpiredRentalCommand> {
 public:
  enum class Result { None, CancelGame, PlayGame };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> AskToUpdateClubs();
};
