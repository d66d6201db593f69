/*
 * Declares the guest's variant of the players' lobby, which supplies the set-up, the state
 * evaluation and the start, and owns the slots of the remote players.
 */
#pragma once
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"
#include "multiplayer/lobby/handshake/ChallengePromises.h"

class GameModeGuestChallengeHandshakeCommand;
class GameModeGuestRemoteGuestSlotCommand;
class GameModeGuestRemoteHostSlotCommand;

// The lobby of a guest, who agrees on the stake, gets ready and waits for the host.
class GameModeGuestLobbyCommand final : public GameModePlayersLobbyCommand {
 public:
  static Ref<GameModeGuestLobbyCommand> Create(BaseCommand* parent, Screen screen) {
    return CreateOn<GameModeGuestLobbyCommand>(parent, std::move(screen));
  }

 private:
  Routine SetUp() override;
  State Evaluate() override;
  Ref<GameModeStartIntoGameCommand> CreateStart() override;
  Slots PlayerSlotsCommand() const override;
  ChallengeProposalPromise GetChallengeProposalPromise() const;
  void CreateGuestSlots();

  Ref<GameModeGuestRemoteHostSlotCommand> guestRemoteHostSlotCommand;
  // Also holds slots without an actor, for places that are still free.
  std::vector<Ref<GameModeGuestRemoteGuestSlotCommand>> guestRemoteGuestSlotCommands;
  // Null unless the game is a challenge and a welcome event has arrived.
  Ref<GameModeGuestChallengeHandshakeCommand> guestChallengeHandshakeCommand;
};
