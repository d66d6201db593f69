#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "play/game/flow/PlayGameCommand.h"
#include "play/game/flow/PlayHoleCommand.h"

class Texture;

// Putts on one green, for as long as the player likes.
class PracticePuttingCommand final : public TypedBaseCommand<PracticePuttingCommand> {
 public:
  using Result = PlayGameCommand::Result;
  Result result = Result::None;

 private:
  Routine RunInternal() override;
  void Destroyed() override;
  Routine LoadGreen();
  Routine LoadOverlay();
  RoutineOf<bool> Drop();  // false: the player leaves
  RoutineOf<PlayHoleCommand::Result> Putt();
  RoutineOf<std::optional<Result>> PuttUntilNextDrop();  // null: the player drops the ball again

  std::shared_ptr<GameSession> game;
  Ref<Texture> overlayTexture;
};
