#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "entitystore/entry/MultiplayerSetupResult.h"

// Hosts a new game: first its settings, then its lobby.
class MultiplayerGameCommand final : public TypedBaseCommand<MultiplayerGameCommand> {
 public:
  MultiplayerSetupResult result = MultiplayerSetupResult::Invalid;

 private:
  Routine RunInternal() override;
};
