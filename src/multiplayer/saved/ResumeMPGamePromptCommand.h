#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "ui/BasePanel.h"

// Offers to go on with a saved game against others.
class ResumeMPGamePromptCommand final : public TypedBaseCommand<ResumeMPGamePromptCommand> {
 public:
  enum class Result { NoGame, PlayGame };
  Result result = Result::NoGame;
  Ref<BasePanel> versusPanel;  // stays up for a game that is to be played

 private:
  Routine RunInternal() override {
    NotBuilt("saved multiplayer games");
    co_return;
  }
};
