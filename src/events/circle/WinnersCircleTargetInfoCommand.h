#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/circle/WinnersCircleEventPanel.h"

// Shows what is in a chest until the player has seen enough.
class WinnersCircleTargetInfoCommand final : public TypedBaseCommand<WinnersCircleTargetInfoCommand> {
 public:
  static Ref<WinnersCircleTargetInfoCommand> Create(BaseCommand* parent, const Ref<WinnersCircleTargetEntry>& chest) {
    const auto command = TypedBaseCommand::Create(parent);
    command->targetEntry = chest;
    return command;
  }

 private:
  Routine RunInternal() override;
  Ref<WinnersCircleTargetEntry> targetEntry;
};
