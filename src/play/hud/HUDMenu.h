#pragma once
#include "engine/object/Component.h"
#include "play/hud/menu/InGameMenuCommand.h"

class ConfirmDialogCommand;
class HUDPanel;

// The HUD's side of the in-game menu: opening it, acting on what the player chose, and asking before a round is lost.
class HUDMenu final : public Component {
 public:
  void Begin(HUDCommand* command, HUDPanel* movedAside);
  bool IsOpen() const { return bool(inGameMenuCommand); }

  Routine Open();                   // returns when everything that the menu opened has closed
  Routine OnInGameMenuSelection();  // makes way for a screen that the menu opens

 private:
  Routine Follow(InGameMenuCommand::ResultEnum chosen);
  Routine SlideOut(Ref<InGameMenuPanel> menu);
  Routine CloseWhenMatchEnds(Ref<ConfirmDialogCommand> dialog);
  RoutineOf<bool> Confirm(Ref<ConfirmDialogCommand> dialog);
  Routine ConfirmRestart();
  Routine ConfirmWithdraw();

  Weak<HUDCommand> hud;
  Weak<HUDPanel> hudPanel;
  Ref<InGameMenuCommand> inGameMenuCommand;
};
