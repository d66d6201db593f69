#pragma once
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

class GameModeLobbyPlayersPanel;

// A player's slot in a lobby. It owns the card that shows the player.
class GameModePlayerSlotCommand : public GameModeBaseSlotCommand {
 public:
  void Init(std::shared_ptr<RavorerGame> game, std::shared_ptr<RavorerActor> actor,
            const Ref<GameModeLobbyPlayersPanel>& panel, const Ref<GameModePlayerSlotEntry>& card);
  void UpdateSortIndex(int sortIndex) override;

 protected:
  bool IsEquipped() const;  // The player has packed the bag.

  Ref<GameModeLobbyPlayersPanel> playersPanel;
  Ref<GameModePlayerSlotEntry> playerSlot;
};
