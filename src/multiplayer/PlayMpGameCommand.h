/*
 * Creates a command that owns the given loading panel, so the panel's lifetime is tied to the
 * command. Running it goes straight to NotBuiltGame.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"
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
  Routine RunInternal() override { return NotBuiltGame(Ref<BaseCommand>(this), "multiplayer games"); }
};
