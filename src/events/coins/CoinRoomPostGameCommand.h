#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows the message that one coin room has for its players after a game, until they have seen it often enough or have
// enough of it.
class CoinRoomPostGameCommand final : public TypedBaseCommand<CoinRoomPostGameCommand> {
 private:
  Routine RunInternal() override;
};
