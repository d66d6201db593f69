#pragma once
#include "core/commands/TypedBaseCommand.h"

class GameModeLobbyPlayersPanel;

// Holds the panel with a lobby's players, and hides it while another screen is open.
class GameModeLobbyPlayersCommand final : public TypedBaseCommand<GameModeLobbyPlayersCommand> {
 public:
  static Ref<GameModeLobbyPlayersCommand> Create(BaseCommand* parent, const Ref<GameModeLobbyPlayersPanel>& panel);

 private:
  Routine RunInternal() override;

  Ref<GameModeLobbyPlayersPanel> lobbyPlayersPanel;
};
