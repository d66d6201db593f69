#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "entitystore/entry/MultiplayerSetupResult.h"

// A game of the player's own: its settings, then its lobby.
class MultiplayerGameCommand final : public TypedBaseCommand<MultiplayerGameCommand> {
 public:
  MultiplayerSetupResult result = MultiplayerSetupResult::Invalid;

 private:
  Routine RunInternal() override;
};
