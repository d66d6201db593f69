#pragma once
#include <memory>

#include "engine/object/Event.h"
#include "state/options/OptionsTable.h"
#include "ui/BasePanel.h"

class PullSlider;
class SwingMeterPanel;
class Widget;
struct ShotParameters;
struct SwingMeterParameters;

// The large swing slider under the thumb. It is pressed and pulled like the meter itself, and shows the power.
class SwingMeterInteractionPanel final : public BasePanel {
 public:
  void Init(SwingMeterPanel* meterPanel);  // for the player whose turn it is

  Event<void(GameObject*, bool isPressed)> onColliderPress;
  void Reset();  // does nothing once the accuracy is set

  // For the tutorial, which controls the swing itself.
  void StartSwing();
  void EndSwing();
  GameObject* FTEAnimationPosition() const;
  Vector3 SwingMeterLowerLocation() const;
  Vector3 SwingMeterUpperLocation() const;

 private:
  void Created() override;
  void Started() override;
  void Destroyed() override;
  void PositionSwingMeter(OptionsLogic::SwingMeterOption option);
  void OnExpandedUIChange(bool isExpanded);
  void OnPress(GameObject* object, bool isPressed);
  void OnDrag(GameObject* object, Vector2 delta);
  void OnDragEnd(GameObject* object) { OnPress(object, false); }
  float FullPull() const;  // distance from no power to full power, in the panel's units
  void ReleaseInTutorial();
  void ShowReleased();
  void ShowBeforeHud(bool isPulled);
  void OnShotParameterUpdate(const ShotParameters& parameters, int flags);
  void OnSwingMeterUpdate(SwingMeterParameters& parameters, int flags);

  Part<Widget> anchor{this, "anchor"};
  Part<PullSlider> sliderTablet{this, "sliderTablet"}, sliderPhone{this, "sliderPhone"};

  Ref<PullSlider> slider;  // the one that suits the screen
  Weak<SwingMeterPanel> swingMeterPanel;
  std::shared_ptr<ShotParameters> shot;
  std::shared_ptr<SwingMeterParameters> meter;
  bool isHeld = false;
  bool shotTaken = false;
};

Ref<SwingMeterInteractionPanel> CreateSwingMeterInteractionPanel();
