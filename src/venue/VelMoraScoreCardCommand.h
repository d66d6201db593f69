/*
 * A command that carries an in-game flag and whose run calls NotBuilt.
 */
#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// The scores of everybody in a venue's room.
class VelMoraScoreCardCommand final : public TypedBaseCommand<VelMoraScoreCardCommand> {
 public:
  static Ref<VelMoraScoreCardCommand> CreateInGame(BaseCommand* parent) {
    auto command = Create(parent);
    // A command from plain Create keeps false; here the flag is set before the caller receives it.
    command->inGame = true;
    return command;
  }
  bool inGame = false;

 private:
  Routine RunInternal() override { co_return NotBuilt("venue: the room's scorecard"); }
};
