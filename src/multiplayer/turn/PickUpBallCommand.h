#pragma once
#include "core/commands/TypedBaseCommand.h"

// Gives a hole of a skins game up, after a question.
class PickUpBallCommand final : public TypedBaseCommand<PickUpBallCommand> {
 public:
  enum class Result { Back, PickedUp };
  Result result = Result::Back;

 private:
  Routine RunInternal() override;
};
