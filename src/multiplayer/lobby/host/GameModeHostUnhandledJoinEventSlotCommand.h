#pragma once
#include "multiplayer/lobby/GameModeBaseSlotCommand.h"

// A player who came although no place is free for them. They are taken out of the game again.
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
