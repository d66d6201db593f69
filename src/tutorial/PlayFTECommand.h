#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "menu/title/TitlePanel.h"

// The first game of a new player, who learns to swing.
class PlayFTECommand final : public TypedBaseCommand<PlayFTECommand> {
 public:
  void TakeTitlePanel(const Ref<TitlePanel>& panel) { titlePanel = Own(panel); }

 private:
  Routine RunInternal() override { return NotBuiltGame(Ref<BaseCommand>(this), "the tutorial"); }

  Ref<TitlePanel> titlePanel;  // goes when the game has loaded
};
