#pragma once
#include <memory>
#include <string>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/ApplicationEventManager.h"

class ClickListener;
class FTEReverseCamCommand;
class GreenAids;
class MinimapCommand;
class MulliganCommand;
class PuttVisualizationCommand;
class SetupShotPanel;
class ShotChoosers;
class ShotOffers;
class SwingMeterCommand;
class SwingSource;
enum class VenueRoomNotification;
struct SwingMeterParameters;

// The time between the ball's rest and the next swing. It shows the meter and the set-up panel, serves the panel's
// buttons, and exits when the swing has written its power and accuracy into the player's `ShotParameters`. Its panels
// stay until it is destroyed.
class SetupShotCommand final : public TypedBaseCommand<SetupShotCommand> {
 public:
  enum class State { Normal, SwingMeterActive, WaitingForResolveShot, ResolvingShot, PracticeSwing };

  // Set by the creator; the last two may be absent.
  Weak<MinimapCommand> miniMapCommand;
  Weak<MulliganCommand> mulliganCommand;
  Event<void(bool isPressed)> onAimer;

  Ref<SetupShotPanel> setupShotPanel;
  Ref<SwingSource> swingSource;
  Ref<SwingMeterCommand> swingMeterCommand;  // the same; absent when a device measures the swing
  Ref<ShotOffers> offers;
  Ref<GreenAids> greenAids;

  bool GetShotPanelVisibility() const;
  void SetupShotPanelVisibility(bool isVisible);
  void AimerVisibility(bool isVisible);
  void EnableCameraZoom();  // a tutorial gives the buttons back
  void UpdateSwingPanel();  // after the view has changed

  // For after the swing. The panels hide while the reply is late and show when it has come; the state isn't kept.
  void SetState(State newState);
  Routine HidePanel(float duration);

 private:
  void Created() override;
  Routine RunInternal() override;
  void Update() override;
  void OnSuspend() override;
  void OnResume() override;
  void OnExit() override;
  void Destroyed() override;
  void SetLockInputInternal(bool isLocked) override;

  void StartSwingSource();
  void CreatePanel();
  void StartAids();
  void VelmoraRoomNotification(VenueRoomNotification notice);
  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void CountPracticeSwing();
  void OnAimerPressed(bool isPressed);
  void UpdateAimer();
  void OnSwingTaken(BaseCommand* source);
  Routine WaitForPuttingViewToComplete();

  // What the player can press
  RoutineOf<std::string> NextClick();
  void Listen();
  bool AreButtonsHeldBack() const;
  bool TakesClicks() const;
  void HandleClick(const std::string& name);
  template <class Chooser>
  void ToggleChooser();
  void ScrollThroughClubs(ApplicationEventManager::ScrollWheelDirection direction);
  void DisablePowerbandTip();

  State state = State::Normal;
  int practiceSwingCounter = 1;
  Ref<ClickListener> clickListener;
  Ref<ShotChoosers> choosers;
  Ref<FTEReverseCamCommand> reverseCamCommand;  // hints for a player's first putts
  Ref<PuttVisualizationCommand> puttVisualizationCommand;
  Ref<::Run> aiming, sourceLock;

  static inline ProcessWide<Weak<SetupShotCommand>> latest;  // the one that the aimer belongs to
};
