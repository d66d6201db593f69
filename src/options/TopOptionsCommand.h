#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "menu/header/NavHandle.h"
#include "options/SaveOptionsCommand.h"
#include "state/options/OptionsLogic.h"

class ClickListener;
class TopOptionsPanel;

// The settings screen of handsets. Options change at once; the server receives them when the player leaves the screen.
class TopOptionsCommand final : public TypedBaseCommand<TopOptionsCommand> {
 public:
  enum class CommandResult { None, Failed, Logout, HomeMenu };
  CommandResult result = CommandResult::None;
  OptionsLogic::OpenedIn openedIn = OptionsLogic::OpenedIn::MainMenu;

 private:
  Routine RunInternal() override;
  void Destroyed() override;

  void FollowOptions();
  Routine NoteChanges();
  Routine WaitForTurn();
  Routine ClickLoop();
  Routine HandleAccount(Ref<GameObject> clicked);
  Routine LogOut();
  Routine ConfirmLogOut();
  Routine BindAccount(bool signsOff);
  Routine SaveBeforeSignOut();
  Routine Close();
  Routine UseSwingDevice();

  ServerOptions::Values before{};  // when the screen opened
  bool isClosing = false;          // the header's back button was pressed, or the player's turn begins
  bool isSaved = false;            // also if saving has failed
  NavHandlePtr navHandle;
  Ref<TopOptionsPanel> optionsPanel;
  Ref<ClickListener> clicks;
};
