#pragma once
#include "options/TopOptionsCommand.h"

class OptionsDesktopPanel;

// The settings screen of the desktop. Changes take effect when the player applies them; leaving the screen with unsaved
// changes asks first.
class OptionsDesktopCommand final : public TypedBaseCommand<OptionsDesktopCommand> {
 public:
  using CommandResult = TopOptionsCommand::CommandResult;
  CommandResult result = CommandResult::None;
  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  void FollowOptions();
  Routine WaitForTurn();
  Routine ClickLoop();
  Routine HandleClick(Ref<GameObject> clicked);
  Routine ConfirmLogOut();
  Routine AskAboutChanges();
  RoutineOf<bool> Keep(ServerOptions::Values before);
  Routine Save();
  Routine RestoreDefaults();

  bool hasEnded = false;      // the screen may close
  bool wantsToClose = false;  // the header's back button was pressed
  Ref<OptionsDesktopPanel> optionsPanel;
  Ref<ClickListener> clicks;
};
