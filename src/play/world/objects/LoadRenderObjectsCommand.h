#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class LoadClubsCommand;
struct GameSession;

// Creates the RenderObjectController, with a figure, its clubs and a ball for every player of the active game.
class LoadRenderObjectsCommand final : public TypedBaseCommand<LoadRenderObjectsCommand> {
 public:
  Event<void(float progress)> onProgress;  // 0 to 1

 private:
  Routine RunInternal() override;
  Ref<LoadClubsCommand> StartLoadingClubs(const GameSession& game);
  Routine LoadAvatars(std::shared_ptr<GameSession> game);
  static void GiveClubs(const GameSession& game, LoadClubsCommand& clubs);
  Routine LoadBalls(std::shared_ptr<GameSession> game);
  void ShowProgress();

  float avatarProgress = 0, clubProgress = 0;
};
