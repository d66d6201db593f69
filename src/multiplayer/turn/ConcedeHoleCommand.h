#pragma once
#include "core/commands/TypedBaseCommand.h"

// Gives the hole to the opponent, after a question.
class ConcedeHoleCommand final : public TypedBaseCommand<ConcedeHoleCommand> {
 public:
  enum class Result { Back, Concede, ConcedeMaximumReached };
  Result result = Result::Back;

  static bool HasReachedMaximum();  // in the active game: the server has refused a further hole

 private:
  Routine RunInternal() override;
};
