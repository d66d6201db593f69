#pragma once
#include "engine/ui/layout/Grid.h"
#include "multiplayer/cards/GameModePlayerSlotEntry.h"
#include "ui/BasePanel.h"

// The places of a lobby's players: the host's, and those of the guests.
class GameModeLobbyPlayersPanel final : public BasePanel {
 public:
  Ref<GameModePlayerSlotEntry> SetHost();   // a card in the host's place
  Ref<GameModePlayerSlotEntry> SetGuest();  // in the next one of a guest; throws when all are taken
  bool HasFreeGuestSlot() const { return guestIndex < guestSlots.size(); }

  // Moves a card to its place among the others; the first is 0. Cards of the other kind stay where they are.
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

  std::size_t guestIndex = 0;  // the next place of a guest
};

Ref<GameModeLobbyPlayersPanel> CreateGameModeLobbyPlayersPanel();
