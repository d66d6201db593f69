#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/Event.h"
#include "engine/object/ProcessWide.h"
#include "play/hud/ScreensInFront.h"

class BoostRemainingTimePanel;
class ClickListener;
class HUDInvitations;
class HUDMenu;
class HUDPanel;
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
    PickUpBall,
    GameResult  // the game is decided, and the player has seen enough of the last ball
  };
  Event<void(Notification)> onNotify;

  static inline ProcessWide<Weak<HUDCommand>> instance;  // the one that started last
  static bool IsInSubView();                             // its menu or a profile is open
  static bool HasScreen();                               // it is there, with nothing in front of it

  // Every screen that opens without leaving the round comes by here: it runs in place of the HUD's panels, while play
  // stands still, and is destroyed.
  Routine RunInFront(Ref<BaseCommand> screen, InFront::Takes takes = InFront::Takes::All);
  void Leave(Notification how);  // The round ends: nobody wants the screen back.

  void HidePanels();
  void ShowPanels();
  void Refresh();
  void UpdateGreenSpeed();
  void Message(const std::string& text);
  void ShowNotebook();
  void ShowProfile(Ref<ShowProfileCommand> profile);

  // The shot
  void BeginShotSetup();
  void EndShotSetup();
  void OnBallAtRest();
  void MultiplayerClockActive(bool active);
  void StartCCEventTimer();
  void DisplayPreviewPuttMessage();
  void ClearPreviewPuttMessage();
  void AssignSwingMeterButtonToPuttPreview(GameObject* swingButton);
  Ref<ShotDisplayPanel> shotPanel;

  // For its parts
  void CloseInvitationNotification();
  void DisablePanels(bool showsLeft, bool showsRight);
  void OnScreenOpened();
  void OnScreensClosed();
  bool IsLeaving() const { return isLeaving; }

  Ref<ScreensInFront> inFront;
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
  void SetPanelsVisible(bool isVisible);

  Routine HandleClick(Ref<GameObject> clicked);
  void HandleKey(const std::string& key);
  bool TakesKeys() const;
  void ToggleFlagstick();
  void OpenChat();
  void ShowBoosts();
  void CloseShotPanel();

  Ref<HUDPanel> hudPanel;
  Ref<MPHUDPanel> mpHudPanel;
  Ref<PuttPreviewMessagePanel> puttMessagePanel;
  Ref<BoostRemainingTimePanel> boostPanel;
  Ref<ClickListener> click;
  bool isLeaving = false;

  Ref<HUDInvitations> invitations;
  Ref<ShowProfileCommand> showProfileCommand;
};
