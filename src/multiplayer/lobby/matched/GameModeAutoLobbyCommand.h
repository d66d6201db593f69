#pragma once
#include "multiplayer/lobby/GameModePlayersLobbyCommand.h"
#include "multiplayer/lobby/slots/GameModeRemoteSlotCommand.h"

// Another player's slot in a matched game, or a free one for the next player. The player who joined first is the host,
// and counts as ready only when the game begins.
class GameModeAutoSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  static Ref<GameModeAutoSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                             const std::shared_ptr<RavorerActor>& actor,
                                             const Ref<GameModeLobbyPlayersPanel>& playersPanel);
  bool IsHost() const;
  bool IsReadyValid() const override { return HasProfile() && IsEquipped() && (!IsHost() || HasStarted()); }
  bool IsResultError() const override { return false; }

 private:
  Routine Follow() override;
  bool HandleJoinEvent(const JoinEvent& event) override { return Take(event); }
};

// The lobby of a game that players were matched into: nobody invites or removes anyone. When the host leaves, the next
// player takes over.
class GameModeAutoLobbyCommand final : public GameModePlayersLobbyCommand {
 public:
  static Ref<GameModeAutoLobbyCommand> Create(BaseCommand* parent, Screen screen) {
    return CreateOn<GameModeAutoLobbyCommand>(parent, std::move(screen));
  }

 private:
  Routine SetUp() override;
  State Evaluate() override;
  Ref<GameModeStartIntoGameCommand> CreateStart() override;
  Slots PlayerSlotsCommand() const override;
  GameModeAutoSlotCommand* HostSlot() const;  // null if this player is the host
  bool IsHost() const;

  std::vector<Ref<GameModeAutoSlotCommand>> autoSlotCommands;
  std::int32_t hostActorNum = 0;
};
