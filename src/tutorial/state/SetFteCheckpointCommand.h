#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/records/Reward.h"
#include "tutorial/state/FTELogic.h"

// Tells the server of a finished step of the tutorial, and takes what it brings. Without the server the player stands
// where they stood.
class SetFteCheckpointCommand final : public TypedBaseCommand<SetFteCheckpointCommand> {
 public:
  // Steps of the chain. The match that is due has its name from `FTELogic::ProgressionForBotGame`. Who waits for the
  // answer reads the message, if there is one, or that their progress is noted.
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, const std::string& step,
                                             const std::string& message = {});
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, FTELogic::Mandatory step,
                                             const std::string& message = {}) {
    return Create(parent, FTELogic::ProgressionFor(step), message);
  }
  // A module stands for itself.
  static Ref<SetFteCheckpointCommand> CreateForModular(BaseCommand* parent, FTELogic::Module module);

  std::vector<Reward> rewards;
  std::int32_t additionalXp = 0;

 private:
  Routine RunInternal() override;

  std::string checkpointString, message;
  bool isModular = false;
};
