#pragma once
#include <memory>

#include "play/aim/SwingSource.h"

class SwingMeterInteractionPanel;
class SwingMeterPanel;
struct ShotParameters;
struct SwingMeterParameters;
enum class VenueRoomNotification;

// Shows the swing meter and its slider for one shot, and exits when the shot has its power and accuracy.
class SwingMeterCommand final : public SwingSource {
 public:
  static Ref<SwingMeterCommand> Create(BaseCommand* parent) { return CreateAs<SwingMeterCommand>(parent); }

  Ref<SwingMeterPanel> swingMeterPanel;  // both are null until the command runs
  Ref<SwingMeterInteractionPanel> swingMeterInteractionPanel;
  Weak<BaseCommand> reverseCamCommand;  // the tutorial's step, while it takes part in the shot

  void SetVisible(bool isVisible) override;
  Routine HidePanel(float duration) override;

  void SwingMeterLock(bool isLocked);
  void SwingMeterInteractionVisibility(bool isVisible);  // shows the slider in lessons; it also works on a locked meter
  void PlayPowerGlowEffect(bool onTarget);

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  void SetLockInputInternal(bool isLocked) override;
  void Destroyed() override;
  void ApplicationFocused(bool focused) override;

  void ExplainMissingButton() const;
  bool IsLesson() const;
  void UpdateSlider();
  void OnUpdate(SwingMeterParameters& parameters, int flags);
  void OnPracticeSwing();
  void VelmoraRoomNotification(VenueRoomNotification notice);
  Routine PlayPracticeSwing();
  Routine AbandonSwing();

  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> swingMeterParameters;
  bool waitingForSwing = true;
  bool isVisible = true, isSliderInLesson = true;
  bool wasSwingCutOff = false;  // by a screen in front of the meter
};
