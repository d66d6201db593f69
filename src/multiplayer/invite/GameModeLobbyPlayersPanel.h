#pragma once
#include "engine/ui/layout/Grid.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "ui/BasePanel.h"

// Slots of a lobby's players: one for the host, the others for guests.
class GameModeLobbyPlayersPanel final : public BasePanel {
 public:
  Ref<GameModePlayerSlotEntry> SetHost();   // adds a card to the host's slot
  Ref<GameModePlayerSlotEntry> SetGuest();  // adds a card to the next guest slot; throws if there is none
  bool HasFreeGuestSlot() const { return guestIndex < guestSlots.size(); }

  // Moves a card to the position `slotIndex`, counted from 0. Ignores cards of the other kind.
  void RenameGuestSlot(GameModePlayerSlotEntry& card, int slotIndex);
  void RenameHostSlot(GameModePlayerSlotEntry& card, int slotIndex);

  Ref<ClickListener> CreateClickListener() const;

 private:
  Ref<GameModePlayerSlotEntry> AddCard(GameObject* place);
  void Rename(GameObject& place, GameModePlayerSlotEntry& card, int slotIndex);

  Part<GameModePlayerSlotEntry> gameModePlayerSlotEntryPrefab{this, "gameModePlayerSlotEntryPrefab"};
  Part<GameObject> hostSlot{this, "hostSlot"};
  PartList<GameObject> guestSlots{this, "guestSlots"};
  Part<Grid> slotsGrid{this, "slotsGrid"};
  Part<Button> chatButton{this, "chatButton", Optional};

  std::size_t guestIndex = 0;  // next free slot
};

Ref<GameModeLobbyPlayersPanel> CreateGameModeLobbyPlayersPanel();
