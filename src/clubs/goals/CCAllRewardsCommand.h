#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows every reward of the club's week. Only its own button closes it.
class CCAllRewardsCommand final : public TypedBaseCommand<CCAllRewardsCommand> {
 private:
  Routine RunInternal() override;
};
