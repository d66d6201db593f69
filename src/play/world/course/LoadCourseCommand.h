#pragma once
#include "core/commands/TypedBaseCommand.h"

struct GameSession;

// Downloads what defines the course of the active game, its tournament, and every hole of the round.
class LoadCourseCommand final : public TypedBaseCommand<LoadCourseCommand> {
 public:
  Event<void(float progress)> onProgress;  // 0 to 1

 private:
  Routine RunInternal() override;
  Routine LoadDefinitions(std::shared_ptr<GameSession> game);
  Routine LoadCoverageIncludes(std::shared_ptr<GameSession> game);
  Ref<class LoadServerAssetsCommand> CreateLoader(float progressBefore);
};
