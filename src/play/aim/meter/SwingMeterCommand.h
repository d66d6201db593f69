#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class SwingMeterInteractionPanel;
class SwingMeterPanel;
enum class VenueRoomNotification;
struct ShotParameters;
struct SwingMeterParameters;

// Shows the swing meter and its slider for one shot, and exits when the shot has its power and accuracy. The panels
// stay until it is destroyed.
class SwingMeterCommand final : public TypedBaseCommand<SwingMeterCommand> {
 public:
  Ref<SwingMeterPanel> swingMeterPanel;  // both are there once it runs
  Ref<SwingMeterInteractionPanel> swingMeterInteractionPanel;
  Weak<BaseCommand> reverseCamCommand;  // the tutorial's step, while it takes part in the shot

  void SwingMeterLock(bool isLocked);
  void SetVisible(bool isVisible);
  void SwingMeterInteractionVisibility(bool isVisible);
  Routine HidePanel(float duration);  // fades the meter out in half that time
  void PlayPowerGlowEffect(bool onTarget);

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void Destroyed() override;
  void ApplicationFocused(bool focused) override;

  void OnUpdate(SwingMeterParameters& parameters, int flags);
  void OnPracticeSwing();
  void VelmoraRoomNotification(VenueRoomNotification notice);
  Routine PlayPracticeSwing();
  Routine AbandonSwing();

  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  bool waitingForSwing = true;
  bool wasSwingCutOff = false;  // by a screen that came in front
};
