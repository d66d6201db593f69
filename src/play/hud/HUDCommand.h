#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

class ClickListener;
class FriendsCommand;
class HUDInvitations;
class HUDMenu;
class HUDPanel;
class MPChatCommand;
class MPHUDPanel;
class PuttPreviewMessagePanel;
class ShotDisplayPanel;
class ShowProfileCommand;
class VenueHUD;

// The display around a hole that is being played, and the way to every screen that opens without leaving the round. It
// never ends by itself: its parent destroys it with the hole.
class HUDCommand final : public TypedBaseCommand<HUDCommand> {
 public:
  enum class Notification {
    Activated,    // it takes the screen: play has to stand still
    Deactivated,  // it gives the screen back
    MainMenu,     // the player gives the round up
    Restart,
    JoinGame,
    PracticePuttingRestart,
    ConcedeMaximumReached,
    PickUpBall
  };
  Event<void(Notification)> onNotify;

  static inline ProcessWide<Weak<HUDCommand>> instance;  // the one that started last
  static bool IsInSubView();                             // its menu or a profile is open

  void HidePanels();
  void ShowPanels();
  void KeepHidden(bool hidden) { keepHidden = hidden; }  // against the steps that show the panels a frame later
  void Refresh();
  void UpdateGreenSpeed();
  void Message(const std::string& text);
  void SetChatCommand(MPChatCommand* chat);
  bool OnDeviceBack();  // true: the key was not for the HUD, and goes on to others
  void ShowNotebook();

  // The shot
  void BeginShotSetup();
  void EndShotSetup();
  void MultiplayerClockActive(bool active);
  void StartCCEventTimer();
  void DisplayPreviewPuttMessage();
  void ClearPreviewPuttMessage();
  void AssignSwingMeterButtonToPuttPreview(GameObject* swingButton);
  Ref<ShotDisplayPanel> shotPanel;

  // For its parts, which open screens of their own
  void CloseInvitationNotification();
  void DisablePanels(bool showsLeft, bool showsRight);
  void TakeScreen();
  void GiveScreenBack();
  void RunSubCommand(BaseCommand* command);  // destroys it when it has ended
  Routine RunInPlaceOfPanels(Ref<BaseCommand> screen);
  MPChatCommand* Chat() const;

  Ref<HUDMenu> menu;
  Ref<VenueHUD> venue;  // only in a venue's game

 private:
  void Created() override;
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void ApplicationPaused(bool paused) override;
  void SetLockInputInternal(bool isLocked) override;

  void Subscribe();
  void CreatePanels();
  bool ShowsShotPanel() const;
  void SetPanelsVisible(bool isVisible);
  Routine ShowPanelsAtEndOfFrame();
  Routine HideForSuspension();
  Routine ShowAfterSuspension();

  Routine HandleClick(Ref<GameObject> clicked);
  void HandleKey(const std::string& key);
  bool TakesKeys() const;
  void ToggleFlagstick();
  void OpenChat();
  void CloseShotPanel();

  // Other screens
  Routine OpenLeftMenu();
  void OnSubCommandComplete(BaseCommand* command);
  void ShowProfile(const std::string& userId);

  Ref<HUDPanel> hudPanel;
  Ref<MPHUDPanel> mpHudPanel;
  Ref<PuttPreviewMessagePanel> puttMessagePanel;
  Ref<ClickListener> click;
  bool keepHidden = false;

  Weak<MPChatCommand> chatCommand;
  Ref<HUDInvitations> invitations;
  Ref<FriendsCommand> friendsCommand;
  Ref<ShowProfileCommand> showProfileCommand;
};
