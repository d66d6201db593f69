#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "core/commands/TypedBaseCommand.h"

struct Player;

// Waits for the game's result, records the player's winnings and shows the winner. Closes by itself after a few
// seconds.
class MPWinnerCommand final : public TypedBaseCommand<MPWinnerCommand> {
 public:
  using Players = std::vector<std::shared_ptr<Player>>;

  using TypedBaseCommand::Create;  // for the players of the active game
  static Ref<MPWinnerCommand> Create(BaseCommand* parent, Players players);

 private:
  Routine RunInternal() override;

  std::optional<Players> playersList;
};
