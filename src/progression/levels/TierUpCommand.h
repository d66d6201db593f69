#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/levels/LevelMessages.h"

// Shows the pending tier notices until the player chooses the shop, which the caller then opens. Nothing in the game
// uses it yet.
class TierUpCommand final : public TypedBaseCommand<TierUpCommand> {
 public:
  enum class Result { Close, ZazUraz };
  Result result = Result::Close;

 private:
  Routine RunInternal() override;
  Routine ShowPanel(NewTierMessage message);
};
