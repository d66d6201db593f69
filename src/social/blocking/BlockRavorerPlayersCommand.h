#pragma once
#include "social/blocking/ChatBlockCommand.h"

struct RavorerGame;

// Blocks players of a lobby or a venue, as listed by the game server.
class BlockRavorerPlayersCommand final : public TypedBaseCommand<BlockRavorerPlayersCommand> {
 public:
  using CommandResult = ChatBlockCommand::Result;

  static Ref<BlockRavorerPlayersCommand> Create(BaseCommand* parent, std::shared_ptr<const RavorerGame> game);
  // Shows the list also for a single player.
  static Ref<BlockRavorerPlayersCommand> CreateForGameModeLobby(BaseCommand* parent,
                                                                std::shared_ptr<const RavorerGame> game);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  std::shared_ptr<const RavorerGame> ravorerGame;
  bool allowAutoBlock = true;
};
