#pragma once
#include "engine/object/Component.h"

class BaseCommand;
class ConfirmDialogCommand;
class HUDCommand;
class HUDPanel;
class InGameMenuCommand;

// The HUD's side of the in-game menu: opening it, acting on what the player chose, and asking before a round is lost.
class HUDMenu final : public Component {
 public:
  void Begin(HUDCommand* command, HUDPanel* movedAside);
  bool IsOpen() const { return bool(inGameMenuCommand); }  // until it has slid out
  bool IsAsking() const { return bool(confirmDialogCommand); }
  bool ListsInvitations() const;

  Routine Open();  // until it has ended
  void Close();    // not while an entry is busy
  bool MakeWay();  // at once, for another screen. True: it still had the game's attention, which that one inherits

  Routine OnInGameMenuSelection();  // makes way for a screen that the menu opens
  static bool HasShotTimerExpired();
  bool IsForgotten() const;  // and the others of the game have waited long enough

 private:
  void Update() override;
  bool HoldsUpOthers() const;
  void OnMenuComplete(BaseCommand* menu);
  void ReturnFromMenu();
  Routine CloseLeftMenu();
  RoutineOf<bool> Confirm(Ref<ConfirmDialogCommand> dialog);
  Routine ConfirmRestart();
  Routine ConfirmWithdraw();

  Weak<HUDCommand> hud;
  Weak<HUDPanel> hudPanel;
  Ref<InGameMenuCommand> inGameMenuCommand;
  Ref<ConfirmDialogCommand> confirmDialogCommand;
  bool menuClosing = false;
  double timeWithoutClock = 0;  // in which others have been held up
};
