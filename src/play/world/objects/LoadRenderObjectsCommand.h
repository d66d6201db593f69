#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

struct GameSession;

// Makes the world root, and gives it a figure with its clubs and a ball for every player of the active game.
class LoadRenderObjectsCommand final : public TypedBaseCommand<LoadRenderObjectsCommand> {
 public:
  Event<void(float progress)> onProgress;  // never raised: its steps are short

 private:
  Routine RunInternal() override;
  Routine LoadAvatars(std::shared_ptr<GameSession> game);
  Routine LoadClubs(std::shared_ptr<GameSession> game);
  Routine LoadBalls(std::shared_ptr<GameSession> game);
};
