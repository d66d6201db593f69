#pragma once
#include "core/commands/TypedBaseCommand.h"

class GameModeSettingsPanel;
struct GameModeData;

// The screen on which a host sets up a game, and a guest says what to look for.
class GameModeSettingsCommand final : public TypedBaseCommand<GameModeSettingsCommand> {
 public:
  enum class CommandResult { Back, Create };

  static Ref<GameModeSettingsCommand> Create(BaseCommand* parent, std::shared_ptr<GameModeData> data);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  void ShowHeader();
  Routine RunInFront(Ref<BaseCommand> screen);

  std::shared_ptr<GameModeData> gameModeData;
  Ref<GameModeSettingsPanel> gameModeSettingsPanel;
};
