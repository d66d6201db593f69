#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct DropRequestEvent;

// Asks the others to end the game without a result.
class DropGameCommand final : public TypedBaseCommand<DropGameCommand> {
 private:
  Routine RunInternal() override;
};

// Answers another player's request to end the game.
class DropGameReactionCommand final : public TypedBaseCommand<DropGameReactionCommand> {
 public:
  enum class Result { Declined, Accepted };

  static bool AllowDropGameReaction(const DropRequestEvent& event);  // only one member of a team answers
  static Ref<DropGameReactionCommand> Create(BaseCommand* parent, std::shared_ptr<const DropRequestEvent> event);

  Result result = Result::Declined;
  std::shared_ptr<const DropRequestEvent> dropEvent;
  bool isAnswered = false;  // the player has answered

 private:
  Routine RunInternal() override;
};
