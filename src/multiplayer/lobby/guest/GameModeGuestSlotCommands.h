#pragma once
#include "multiplayer/lobby/slots/GameModeRemoteSlotCommand.h"

// The host's place as a guest sees it. The game begins when the host has told so and sent its setup.
class GameModeGuestRemoteHostSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  static Ref<GameModeGuestRemoteHostSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                                        const std::shared_ptr<RavorerActor>& host,
                                                        const Ref<GameModeLobbyPlayersPanel>& playersPanel);
  bool IsReadyValid() const override { return HasProfile() && HasStarted(); }
  bool IsResultError() const override { return !ravorerActor; }  // The host has left, and the game with them.
};

// The place of another guest, or a free one that the next player takes.
class GameModeGuestRemoteGuestSlotCommand final : public GameModeRemoteSlotCommand {
 public:
  static Ref<GameModeGuestRemoteGuestSlotCommand> Create(BaseCommand* lobby, const std::shared_ptr<RavorerGame>& game,
                                                         const std::shared_ptr<RavorerActor>& actor,
                                                         const Ref<GameModeLobbyPlayersPanel>& playersPanel);
  bool IsReadyValid() const override { return HasProfile(); }  // The host waits for the bag.
  bool IsResultError() const override { return false; }

 private:
  Routine Follow() override;
  bool HandleJoinEvent(const JoinEvent& event) override { return Take(event); }
};
