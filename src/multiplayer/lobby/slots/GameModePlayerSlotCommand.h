#pragma once
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

class GameModeLobbyPlayersPanel;

// A player's place in a lobby, with its card on the screen. The card goes with the place.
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
