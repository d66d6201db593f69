#pragma once
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

// A player who joined although no slot was free. The command removes the player from the game.
class GameModeHostUnhandledJoinEventSlotCommand final : public GameModeBaseSlotCommand {
 public:
  static Ref<GameModeHostUnhandledJoinEventSlotCommand> Create(BaseCommand* lobby,
                                                               const std::shared_ptr<RavorerGame>& game,
                                                               const JoinEvent& event);
  bool IsReadyValid() const override { return false; }
  bool IsResultError() const override { return hasFailed; }

 private:
  Routine RunInternal() override;
  bool IsInGame() const;

  bool hasFailed = false;
};
