#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/title/TitlePanel.h"

// Leads through both guided trainings, swing and putting, and then to the main menu. It takes the place of whoever
// starts it: nobody waits for it.
class PlayFTECommand final : public TypedBaseCommand<PlayFTECommand> {
 public:
  void TakeTitlePanel(const Ref<TitlePanel>& panel) { titlePanel = Own(panel); }

 private:
  void OnRun() override { StartRoutine(Play()); }
  void Destroyed() override;
  Routine Play();

  Ref<TitlePanel> titlePanel;  // goes when the first training begins to load
};
