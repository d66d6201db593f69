#pragma once
#include "core/commands/TypedBaseCommand.h"

// No game with others begins while the bag holds a rental that has run out. This sends the player to their bag until it
// is gone, or until they give up.
class ExpiredRentalCommand final : public TypedBaseCommand<ExpiredRentalCommand> {
 public:
  enum class Result { None, CancelGame, PlayGame };
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> AskToUpdateClubs();
};
