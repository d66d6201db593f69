#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "menu/TitlePanel.h"

// The first game of a new player, who learns to swing.
class PlayFTECommand final : public TypedBaseCommand<PlayFTECommand> {
 public:
  void TakeTitlePanel(const Ref<TitlePanel>& panel) { titlePanel = Own(panel); }

 private:
  Routine RunInternal() override {
    NotBuilt("the tutorial");
    co_return;
  }

  Ref<TitlePanel> titlePanel;  // goes when the game has loaded
};
