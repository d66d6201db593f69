#pragma once
#include "core/commands/TypedBaseCommand.h"

// Concedes the hole to the opponent after a confirmation.
class ConcedeHoleCommand final : public TypedBaseCommand<ConcedeHoleCommand> {
 public:
  enum class Result { Back, Concede, ConcedeMaximumReached };
  Result result = Result::Back;

  static bool HasReachedMaximum();  // the server has refused another hole in the active game

 private:
  Routine RunInternal() override;
};
