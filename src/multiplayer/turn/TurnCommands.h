#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// What the HUD, its menu and the end of a game run in a game with others.

// Shows the skins that are at stake on a hole.
class SkinsPreHoleCommand final : public TypedBaseCommand<SkinsPreHoleCommand> {
  Routine RunInternal() override { co_return NotBuilt("multiplayer: the skins at stake"); }
};

// Gives the hole to the opponent, after a question.
class ConcedeHoleCommand final : public TypedBaseCommand<ConcedeHoleCommand> {
 public:
  enum class Result { Back, Concede, ConcedeMaximumReached };
  Result result = Result::Back;

 private:
  Routine RunInternal() override { co_return NotBuilt("multiplayer: conceding a hole"); }
};

// Asks the others to end the game without a result.
class DropGameCommand final : public TypedBaseCommand<DropGameCommand> {
  Routine RunInternal() override { co_return NotBuilt("multiplayer: suggesting to drop the game"); }
};

// Gives a hole of a skins game up, after a question.
class PickUpBallCommand final : public TypedBaseCommand<PickUpBallCommand> {
 public:
  enum class Result { Back, PickedUp };
  Result result = Result::Back;

 private:
  Routine RunInternal() override { co_return NotBuilt("multiplayer: picking up the ball"); }
};

// Waits for the game's result, and shows who has won.
class MPWinnerCommand final : public TypedBaseCommand<MPWinnerCommand> {
  Routine RunInternal() override { co_return NotBuilt("multiplayer: the winner"); }
};
