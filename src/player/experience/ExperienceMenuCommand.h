#pragma once
#include <memory>

#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

struct GetStatsInGameResponse;

// Counts up the experience that a game has brought.
class ExperienceMenuCommand final : public TypedBaseCommand<ExperienceMenuCommand> {
 public:
  static Ref<ExperienceMenuCommand> Create(BaseCommand* parent, std::shared_ptr<const GetStatsInGameResponse> stats) {
    auto command = TypedBaseCommand::Create(parent);
    command->endOfGameStats = std::move(stats);
    return command;
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("summary: the experience of a game"); }

  std::shared_ptr<const GetStatsInGameResponse> endOfGameStats;
};
