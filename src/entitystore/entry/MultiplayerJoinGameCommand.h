/*
 * Declares the guest's way into a lobby; `Init` must come before the run, because the routine
 * reads the invitation at once.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "entitystore/entry/MultiplayerSetupResult.h"

struct Invitation;

// Joins another player's lobby by an invitation.
class MultiplayerJoinGameCommand final : public TypedBaseCommand<MultiplayerJoinGameCommand> {
 public:
  void Init(std::shared_ptr<Invitation> accepted) { invitation = std::move(accepted); }

  // Stays `Invalid` unless the lobby ends with `RemotePlayGame`.
  MultiplayerSetupResult result = MultiplayerSetupResult::Invalid;

 private:
  Routine RunInternal() override;

  std::shared_ptr<Invitation> invitation;
};
