#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "data/LoadServerAssetsCommand.h"

struct GameSession;
struct HoleSession;

// Downloads what defines the course of the active game, its tournament, and every hole of the round.
class LoadCourseCommand final : public TypedBaseCommand<LoadCourseCommand> {
 public:
  Event<void(float progress)> onProgress;  // 0 to 1

  // Handles the definition file of a hole of the active game. A readable but unplayable definition counts as a failed
  // download, so that a retry can fix it.
  static LoadServerAssetsCommand::Judge HandleHoleDef(const std::shared_ptr<HoleSession>& hole);

 private:
  Routine RunInternal() override;
  Routine LoadDefinitions(std::shared_ptr<GameSession> game);
  Routine LoadCoverageIncludes(std::shared_ptr<GameSession> game);
  Ref<LoadServerAssetsCommand> CreateLoader(float progressBefore);
};
