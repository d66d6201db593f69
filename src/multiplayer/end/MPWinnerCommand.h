#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

struct Player;

// Waits for the game's result, books what the player has won, and shows who has won. It goes by itself after a while.
class MPWinnerCommand final : public TypedBaseCommand<MPWinnerCommand> {
 public:
  using Players = std::vector<std::shared_ptr<Player>>;

  using TypedBaseCommand::Create;  // for the players of the active game
  static Ref<MPWinnerCommand> Create(BaseCommand* parent, Players players);

 private:
  Routine RunInternal() override;

  std::optional<Players> playersList;
};
