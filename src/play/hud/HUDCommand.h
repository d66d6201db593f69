#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "engine/data/TimeSpan.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"

class ClickListener;
class ConfirmDialogCommand;
class FriendsCommand;
class HUDPanel;
class InGameMenuCommand;
class InvitesCommand;
class MPBannerNotificationCommand;
class MPChatCommand;
class MPHUDPanel;
class PuttPreviewMessagePanel;
class RoomManagementCommand;
class ShotDisplayPanel;
class ShowProfileCommand;
enum class VenueRoomNotification;
struct Invitation;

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

  // For the menu
  bool menuClosing = false;
  Routine OnInGameMenuSelection();  // makes way for a screen that the menu opens
  void CloseInvitationNotification();
  static bool HasShotTimerExpired();

  // A venue's game
  void ShowVelMoraScorecard();
  bool IsManagingRoom() const { return bool(roomManagementCommand); }
  void UpdateGameTimer(TimeSpan remaining);
  void HideGameTimer();
  void DisablePanels(bool showsLeft, bool showsRight);
  void VelmoraUpdateScores();
  void VelMoraClearLeaderboard();
  void OnGameOver();
  void CheckForSystemMessages(const std::string& userId);

 private:
  void Created() override;
  Routine RunInternal() override;
  void Update() override;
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
  void TakeScreen();
  void RunSubCommand(BaseCommand* command);
  void OnSubCommandComplete(BaseCommand* command);
  Routine RunInPlaceOfPanels(Ref<BaseCommand> screen);
  void ShowProfile(const std::string& userId);

  // The menu, and what it asks before a round is given up
  Routine OpenLeftMenu();
  void OnMenuComplete(BaseCommand* menu);
  void ReturnFromMenu();
  Routine CloseLeftMenu();
  RoutineOf<bool> Confirm(Ref<ConfirmDialogCommand> dialog);
  Routine ConfirmRestart();
  Routine ConfirmWithdraw();

  // Invitations to other games
  void OnInvitation(const std::shared_ptr<Invitation>& invitation);
  void OnBannerComplete(const std::shared_ptr<Invitation>& invitation);
  void OnInvitesComplete(BaseCommand* screen);

  // A venue's room
  void VelmoraRoomNotification(VenueRoomNotification notice);
  void UpdateVelmoraHost();
  void ShowRoomManagement();
  void CloseRoomManagement();

  Ref<HUDPanel> hudPanel;
  Ref<MPHUDPanel> mpHudPanel;
  Ref<PuttPreviewMessagePanel> puttMessagePanel;
  Ref<ClickListener> click;
  bool keepHidden = false;

  Weak<MPChatCommand> chatCommand;
  Ref<InGameMenuCommand> inGameMenuCommand;  // from its opening until it has slid out
  Ref<ConfirmDialogCommand> confirmDialogCommand;
  Ref<InvitesCommand> invitesCommand;
  Ref<FriendsCommand> friendsCommand;
  Ref<ShowProfileCommand> showProfileCommand;
  Ref<MPBannerNotificationCommand> mpBannerNotificationCommand;
  Ref<RoomManagementCommand> roomManagementCommand;
};
