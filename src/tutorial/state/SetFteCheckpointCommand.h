#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/records/Reward.h"
#include "tutorial/state/FTELogic.h"

// Reports a finished tutorial step to the server, and returns the rewards. If the request fails, the player's progress
// stays unchanged.
class SetFteCheckpointCommand final : public TypedBaseCommand<SetFteCheckpointCommand> {
 public:
  // For mandatory steps; `FTELogic::ProgressionForBotGame` returns the step of the match that is due. `message` is
  // shown during the request, or a default text if empty.
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, const std::string& step,
                                             const std::string& message = {});
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, FTELogic::Mandatory step,
                                             const std::string& message = {}) {
    return Create(parent, FTELogic::ProgressionFor(step), message);
  }
  // For modules, which can be finished in any order.
  static Ref<SetFteCheckpointCommand> CreateForModular(BaseCommand* parent, FTELogic::Module module);

  std::vector<Reward> rewards;
  std::int32_t additionalXp = 0;

 private:
  Routine RunInternal() override;

  std::string checkpointString, message;
  bool isModular = false;
};
