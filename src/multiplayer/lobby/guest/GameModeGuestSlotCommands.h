#pragma once
#include "multiplayer/lobby/slots/GameModeRemoteSlotCommand.h"

// The host's slot in a guest's lobby. Ready when the host has started the game and sent its setup.
class GameModeGuestRemoteHostSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  static Ref<GameModeGuestRemoteHostSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                                        const std::shared_ptr<RavorerActor>& host,
                                                        const Ref<GameModeLobbyPlayersPanel>& playersPanel);
  bool IsReadyValid() const override { return HasProfile() && HasStarted(); }
  bool IsResultError() const override { return !ravorerActor; }  // the host has left, which ends the game
};

// The place of another guest, or a free one that the next player takes.
class GameModeGuestRemoteGuestSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  static Ref<GameModeGuestRemoteGuestSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                                         const std::shared_ptr<RavorerActor>& actor,
                                                         const Ref<GameModeLobbyPlayersPanel>& playersPanel);
  bool IsReadyValid() const override { return HasProfile(); }  // only the host waits for the equipment
  bool IsResultError() const override { return false; }

 private:
  Routine Follow() override;
  bool HandleJoinEvent(const JoinEvent& event) override { return Take(event); }
};
