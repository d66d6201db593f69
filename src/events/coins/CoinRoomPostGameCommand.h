#pragma once
#include "core/commands/TypedBaseCommand.h"

// Shows the message of a coin room after a game, up to a configured number of times, or until the player has hidden it.
class CoinRoomPostGameCommand final : public TypedBaseCommand<CoinRoomPostGameCommand> {
 private:
  Routine RunInternal() override;
};
