#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "ui/BasePanel.h"

// Plays a game against others.
class PlayMpGameCommand final : public TypedBaseCommand<PlayMpGameCommand> {
 public:
  static Ref<PlayMpGameCommand> Create(BaseCommand* parent, const Ref<BasePanel>& loadingPanel) {
    const auto command = TypedBaseCommand::Create(parent);
    command->Own(loadingPanel);
    return command;
  }

 private:
  Routine RunInternal() override {
    NotBuilt("multiplayer games");
    co_return;
  }
};
