#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows the skins that are at stake on a hole.
class SkinsPreHoleCommand final : public TypedBaseCommand<SkinsPreHoleCommand> {
 private:
  Routine RunInternal() override;
};
