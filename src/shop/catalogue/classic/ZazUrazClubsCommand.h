#pragma once
#include "core/commands/TypedBaseCommand.h"

// Does nothing: the classic store shows clubs with `ZazUrazSelectCommand`. Nothing in the game uses it yet.
class ZazUrazClubsCommand final : public TypedBaseCommand<ZazUrazClubsCommand> {
 private:
  void OnRun() override {}
};
