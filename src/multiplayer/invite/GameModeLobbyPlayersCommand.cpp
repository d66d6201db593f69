#include "multiplayer/invite/GameModeLobbyPlayersCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "ui/OwnPanel.h"

Ref<GameModeLobbyPlayersCommand> GameModeLobbyPlayersCommand::Create(BaseCommand* parent,
                                                                     const Ref<GameModeLobbyPlayersPanel>& panel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->lobbyPlayersPanel = OwnPanel(command, panel);
  return command;
}

// The cards' own commands answer to their buttons.
Routine GameModeLobbyPlayersCommand::RunInternal() {
  for (;;) {
    const auto clicks = lobbyPlayersPanel->CreateClickListener();
    co_await clicks;
  }
}
