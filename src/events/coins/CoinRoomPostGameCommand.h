#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Shows the room's own message after a game, when it has one.
class CoinRoomPostGameCommand final : public TypedBaseCommand<CoinRoomPostGameCommand> {
  Routine RunInternal() override { co_return NotBuilt("coin rooms: the prompt after a game"); }
};
