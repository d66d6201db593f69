#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Tells the server of a finished step of the tutorial.
class SetFteCheckpointCommand final : public TypedBaseCommand<SetFteCheckpointCommand> {
 public:
  static Ref<SetFteCheckpointCommand> Create(BaseCommand* parent, const std::string& /*step*/,
                                             const std::string& /*progressText*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("checkpoints of the tutorial");
    co_return;
  }
};
