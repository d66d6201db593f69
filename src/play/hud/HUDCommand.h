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

// The display around the hole that is being played. Never exits by itself: the parent destroys the HUD with the hole.
class HUDCommand final : public TypedBaseCommand<HUDCommand> {
 public:
  enum class Notification {
    Activated,    // a screen in front of the HUD has opened: play has to pause
    Deactivated,  // the last such screen has closed: play resumes
    MainMenu,     // the player gives the round up
    Restart,
    JoinGame,
    PracticePuttingRestart,
    ConcedeMaximumReached,
    PickUpBall,
    GameResult  // the match is already decided: its result follows
  };
  Event<void(Notification)> onNotify;

  static inline ProcessWide<Weak<HUDCommand>> instance;  // the one that started last
  static bool IsInSubView();                             // its menu or a profile is open
  static bool HasScreen();                               // the HUD is running with no screen in front of it

  // Runs a screen in place of the HUD's panels while play is paused, and destroys it. All screens that don't end the
  // round open this way.
  Routine RunInFront(Ref<BaseCommand> screen, InFront::Takes takes = InFront::Takes::All);
  void Leave(Notification how);  // ends the round; the HUD stays hidden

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

  // For the parts of the HUD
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
