#pragma once
#include "core/commands/TypedBaseCommand.h"

// Explains the weekly rewards: when there are new ones, and what the stars bring.
class WeeklyRewardsDialogCommand final : public TypedBaseCommand<WeeklyRewardsDialogCommand> {
  Routine RunInternal() override;
};
