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

// Lets the player set up and swing the next shot. Exits when the swing's power and accuracy are in the player's
// `ShotParameters`; the panels stay until the command is destroyed.
class SetupShotCommand final : public TypedBaseCommand<SetupShotCommand> {
 public:
  enum class State { Normal, SwingMeterActive, WaitingForResolveShot, ResolvingShot, PracticeSwing };

  // Set by the creator; all are optional.
  Weak<MinimapCommand> miniMapCommand;
  Weak<MulliganCommand> mulliganCommand;
  Event<void(bool isPressed)> onAimer;

  Ref<SetupShotPanel> setupShotPanel;
  Ref<SwingSource> swingSource;
  Ref<SwingMeterCommand> swingMeterCommand;  // `swingSource`, or null if a device measures the swing
  Ref<ShotOffers> offers;
  Ref<GreenAids> greenAids;

  bool GetShotPanelVisibility() const;
  void SetupShotPanelVisibility(bool isVisible);
  void AimerVisibility(bool isVisible);
  void EnableCameraZoom();  // called when a tutorial enables the buttons again
  void UpdateSwingPanel();  // call after the view has changed

  // Called after the swing: `WaitingForResolveShot` hides the panels while the reply is late, `ResolvingShot` shows
  // them.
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

  // Buttons and keys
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
