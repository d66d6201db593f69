#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/levels/LevelMessages.h"

// Shows the waiting tier notices by themselves, until the player wants to see the shop. Its creator opens that.
// Nothing in the game uses it yet.
class TierUpCommand final : public TypedBaseCommand<TierUpCommand> {
 public:
  enum class Result { Close, ZazUraz };
  Result result = Result::Close;

 private:
  Routine RunInternal() override;
  Routine ShowPanel(NewTierMessage message);
};
