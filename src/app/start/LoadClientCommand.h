#pragma once
#include "app/start/DefinitionFiles.h"
#include "core/commands/TypedBaseCommand.h"
#include "menu/title/TitlePanel.h"

// Downloads the configuration and the definitions of everything in the game. The title stays up until all are there;
// later runs fetch only what has changed since.
class LoadClientCommand final : public TypedBaseCommand<LoadClientCommand> {
 public:
  static Ref<LoadClientCommand> Create(BaseCommand* parent, const Ref<TitlePanel>& titlePanel) {
    const auto command = TypedBaseCommand::Create(parent);
    command->titlePanel = titlePanel;
    return command;
  }

  Ref<LoadServerAssetsCommand> manifests;  // set if their download has already begun

 private:
  Routine RunInternal() override;
  void ShowProgress(float progress);

  Weak<TitlePanel> titlePanel;  // shows the progress
};
