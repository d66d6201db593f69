/*
 * Puts player cards into the fixed places of a grid and orders these places by name. Guest places
 * are handed out once each, in list order, as `guestIndex` only grows. A later move renames the
 * place and leaves the card under the same parent.
 */
#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"

#include <stdexcept>

#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateGameModeLobbyPlayersPanel, GameModeLobbyPlayersPanel, "GameModesMobile/GameModeMobileLobbyPlayersPanel",
      BaseWidth)

Ref<GameModePlayerSlotEntry> GameModeLobbyPlayersPanel::SetHost() {
  const auto card = AddCard(hostSlot);
  card->gameObject->name = "0_host";
  card->SetSlotNumber(1);
  return card;
}
Ref<GameModePlayerSlotEntry> GameModeLobbyPlayersPanel::SetGuest() {
  if (!HasFreeGuestSlot()) throw std::out_of_range("we've reached max guest player count");
  return AddCard(guestSlots[guestIndex++]);
}
Ref<GameModePlayerSlotEntry> GameModeLobbyPlayersPanel::AddCard(GameObject* place) {
  const auto card = Instantiate(gameModePlayerSlotEntryPrefab, place);
  slotsGrid->MarkForReposition();
  return card;
}

void GameModeLobbyPlayersPanel::RenameGuestSlot(GameModePlayerSlotEntry& card, int slotIndex) {
  GameObject* place = card.gameObject->Parent();
  // The parent tells the kind of card: a guest's card sits directly in one of `guestSlots`.
  if (std::ranges::find(guestSlots, place) != guestSlots.end()) Rename(*place, card, slotIndex);
}
void GameModeLobbyPlayersPanel::RenameHostSlot(GameModePlayerSlotEntry& card, int slotIndex) {
  // The host's place gets a name of the same pattern as the guests' places, so it can sort among
  // them.
  if (card.gameObject->Parent() == hostSlot) Rename(*hostSlot, card, slotIndex);
}
// The grid orders the places by their names.
void GameModeLobbyPlayersPanel::Rename(GameObject& place, GameModePlayerSlotEntry& card, int slotIndex) {
  // Index 2 shows as slot 3 and names the place "2_2_guest". The number is set even if the name
  // stays the same.
  card.SetSlotNumber(slotIndex + 1);
  const std::string name = Format("2_{0}_guest", {slotIndex});
  if (place.name == name) return;
  place.name = name;
  slotsGrid->MarkForReposition();
}

Ref<ClickListener> GameModeLobbyPlayersPanel::CreateClickListener() const { return ListenTo(chatButton); }
