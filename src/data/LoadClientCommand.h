#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "menu/TitlePanel.h"

// Downloads the configuration and the definitions of everything in the game.
class LoadClientCommand final : public TypedBaseCommand<LoadClientCommand> {
 public:
  static Ref<LoadClientCommand> Create(BaseCommand* parent, const Ref<TitlePanel>& /*titlePanel*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override {
    NotBuilt("the download of the client's data");
    co_return;
  }
};
