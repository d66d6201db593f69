#pragma once
#include "core/commands/TypedBaseCommand.h"

// Gives up a hole of a skins game after a confirmation.
class PickUpBallCommand final : public TypedBaseCommand<PickUpBallCommand> {
 public:
  enum class Result { Back, PickedUp };
  Result result = Result::Back;

 private:
  Routine RunInternal() override;
};
