/*
 * Binds a slot to its game, player and card, and passes a new sort position on to the panel that
 * holds the card.
 */
#include "multiplayer/lobby/slots/GameModePlayerSlotCommand.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"

void GameModePlayerSlotCommand::Init(std::shared_ptr<RavorerGame> game, std::shared_ptr<RavorerActor> actor,
                                     const Ref<GameModeLobbyPlayersPanel>& panel,
                                     const Ref<GameModePlayerSlotEntry>& card) {
  GameModeBaseSlotCommand::Init(std::move(game), std::move(actor));
  playersPanel = panel;
  playerSlot = Own(card);
}

void GameModePlayerSlotCommand::UpdateSortIndex(int sortIndex) {
  if (!playersPanel || !playerSlot) return;
  // Both renames are called, since the slot doesn't record whether its card is the host's or a
  // guest's.
  playersPanel->RenameHostSlot(*playerSlot, sortIndex);
  playersPanel->RenameGuestSlot(*playerSlot, sortIndex);
}

bool GameModePlayerSlotCommand::IsEquipped() const {
  // The states are ordered, so ReadyToPlay, which follows Done, also counts.
  return ravorerActor && ravorerActor->EquipState() >= MpPlayerEquipState::Done;
}
