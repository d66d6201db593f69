#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "events/circle/WinnersCircleEventPanel.h"

// Shows the contents of a chest until the player closes the panel.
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
