/*
 * Checks whether the active player has a saved game and names the outcomes that callers can read
 * from the command.
 */
#pragma once
#include "account/session/SessionLogic.h"
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// Offers to go on with a saved game.
class ResumeGameCommand final : public TypedBaseCommand<ResumeGameCommand> {
 public:
  enum class Result {
    NoSavedGame,
    Forfeited,
    Resumed,
    Restarted,  // the client already restarts
    SkyTrakNotSupported,
    ResumedSkyTrak,
    PhigolfNotSupported,
    ResumedPhigolf
  };
  Result result = Result::NoSavedGame;

  // Tests the player first, so that without an active player the answer is false.
  static bool ShouldRun() { return SessionLogic::ActivePlayer() && SessionLogic::ActivePlayer()->hasSavedGame; }

 private:
  Routine RunInternal() override {
    NotBuilt("saved games");
    co_return;
  }
};
