#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/title/TitlePanel.h"

// Runs both guided trainings, swing and putting, and then opens the main menu. Has no parent and replaces the flow that
// starts it.
class PlayFTECommand final : public TypedBaseCommand<PlayFTECommand> {
 public:
  void TakeTitlePanel(const Ref<TitlePanel>& panel) { titlePanel = Own(panel); }

 private:
  void OnRun() override { StartRoutine(Play()); }
  void Destroyed() override;
  Routine Play();

  Ref<TitlePanel> titlePanel;  // destroyed when the first training begins to load
};
