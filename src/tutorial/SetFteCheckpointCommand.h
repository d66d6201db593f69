#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/records/Reward.h"

// Tells the server of a finished step of the tutorial, and takes what it brings. Without the server the player stands
// where they stood.
class SetFteCheckpointCommand final : public TypedBaseCommand<SetFteCheckpointCommand> {
 public:
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, const std::string& step, const std::string& message);
  static Ref<SetFteCheckpointCommand> CreateForModular(BaseCommand* parent, const std::string& module,
                                                       const std::string& message);

  std::vector<Reward> rewards;

 private:
  Routine RunInternal() override;

  std::string checkpointString, message;
  bool isModular = false;  // a module stands for itself; the other steps follow each other
};
