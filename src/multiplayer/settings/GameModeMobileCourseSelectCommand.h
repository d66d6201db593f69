#pragma once
#include "core/commands/TypedBaseCommand.h"

struct GameModeData;

// Lets the player pick the course of a game with others. Going back changes nothing.
class GameModeMobileCourseSelectCommand final : public TypedBaseCommand<GameModeMobileCourseSelectCommand> {
 public:
  static Ref<GameModeMobileCourseSelectCommand> Create(BaseCommand* parent, std::shared_ptr<GameModeData> data);

 private:
  Routine RunInternal() override;

  std::shared_ptr<GameModeData> gameModeData;
};
