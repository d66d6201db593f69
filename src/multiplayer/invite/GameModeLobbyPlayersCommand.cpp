/*
 * Ties the lobby's panel to a command that doesn't finish by itself: it waits for one click after
 * another and acts on none.
 */
#include "multiplayer/invite/GameModeLobbyPlayersCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "ui/OwnPanel.h"

Ref<GameModeLobbyPlayersCommand> GameModeLobbyPlayersCommand::Create(BaseCommand* parent,
                                                                     const Ref<GameModeLobbyPlayersPanel>& panel) {
  const auto command = TypedBaseCommand::Create(parent);
  // The panel belongs to the new command, not to `parent`.
  command->lobbyPlayersPanel = OwnPanel(command, panel);
  return command;
}

// Nothing to do here: each slot's command handles its own buttons.
Routine GameModeLobbyPlayersCommand::RunInternal() {
  for (;;) {
    const auto clicks = lobbyPlayersPanel->CreateClickListener();
    co_await clicks;
  }
}
