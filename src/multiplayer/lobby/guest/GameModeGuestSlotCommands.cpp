/*
 * Connects the remote players that a guest sees with their cards on the panel. The host's card is
 * filled at creation, while a guest's card starts deactivated and is updated by Follow as its
 * actor is invited and joins.
 */
#include "multiplayer/lobby/guest/GameModeGuestSlotCommands.h"

#include "multiplayer/invite/GameModeLobbyPlayersPanel.h"
#include "net/transport/game/RavorerGame.h"

Ref<GameModeGuestRemoteHostSlotCommand> GameModeGuestRemoteHostSlotCommand::Create(
    BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game, const std::shared_ptr<RavorerActor>& host,
    const Ref<GameModeLobbyPlayersPanel>& playersPanel) {
  const auto slot = CreateAs<GameModeGuestRemoteHostSlotCommand>(lobby);
  const auto card = playersPanel->SetHost();
  slot->Init(game, host, playersPanel, card);
  card->SetPlayerBasics(*host, false);
  card->DoneSettingUpEquipment();
  return slot;
}

// `actor` may be null for a free place; Follow then idles until the slot has one.
Ref<GameModeGuestRemoteGuestSlotCommand> GameModeGuestRemoteGuestSlotCommand::Create(
    BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game, const std::shared_ptr<RavorerActor>& actor,
    const Ref<GameModeLobbyPlayersPanel>& playersPanel) {
  const auto slot = CreateAs<GameModeGuestRemoteGuestSlotCommand>(lobby);
  const auto card = playersPanel->SetGuest();
  card->InitDeactivatedCard();
  card->MakeAuto();
  slot->Init(game, actor, playersPanel, card);
  return slot;
}

// Inactive actors are invited but haven't joined yet.
Routine GameModeGuestRemoteGuestSlotCommand::Follow() {
  for (std::shared_ptr<RavorerActor> invited;;) {
    if (ravorerActor && ravorerActor->state == RavorerActorState::Inactive) {
      // `invited` remembers whose invitation is on the card, so the card is set once per actor and
      // not in every frame. A different invited actor updates it again.
      if (std::exchange(invited, ravorerActor) != ravorerActor) {
        playerSlot->SetPlayerBasics(*ravorerActor, false);
        playerSlot->WaitForInvite();
      }
    } else if (ravorerActor && !HasProfile()) {
      // Follow pauses here until loading ends. While HasProfile stays false, the next rounds try
      // again.
      co_await LoadProfile();
      ShowEquipState();
    }
    co_await NextFrame();
  }
}
