#pragma once
#include "core/commands/TypedBaseCommand.h"

// The place of a screen for clubs in the classic store. Clubs use the common selection, so running it does nothing.
class ZazUrazClubsCommand final : public TypedBaseCommand<ZazUrazClubsCommand> {
 private:
  void OnRun() override {}
};
