#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "progression/awards/Award.h"

// Presents the awards that a ranked game has brought, one after the other. Nothing in the game uses it yet.
class AwardCommand final : public TypedBaseCommand<AwardCommand> {
 public:
  std::vector<Award> awards;

 private:
  Routine RunInternal() override;
};
