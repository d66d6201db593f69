#pragma once
#include <memory>

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/controls/Slider.h"
#include "ui/BasePanel.h"

class ClickListener;
struct ShotParameters;

// One layout of the spin panel.
class SpinControls final : public TemplateParts {
 public:
  Part<Slider> spinSlider{this, "spinSlider"};  // 0 is the most backspin
  Part<Button> lessSpinButton{this, "lessSpinButton"}, moreSpinButton{this, "moreSpinButton"};
  Part<Button> closeButton{this, "closeButton"};
};

// Sets where the club meets the ball: with a slider, or step by step while a button is held.
class SpinSettingsPanel final : public BasePanel {
 public:
  void Init();  // for the player whose turn it is
  Ref<ClickListener> CreateClickListener() const;

  void Update() override;

 private:
  void Created() override;
  void Destroyed() override;
  void OnPress(GameObject* button, bool isPressed);
  void OnSliderValueChange(ProgressBar* slider);
  void OnUpdate(const ShotParameters& parameters, int flags);

  Part<GameObject> closeCollider{this, "closeCollider"};
  Part<SpinControls> smallerPanel{this, "smallerPanel"}, biggerPanel{this, "biggerPanel"};
  Value<float> clickInterval{this, "clickInterval", 0.03F};

  Ref<SpinControls> controls;  // the layout in use
  std::shared_ptr<ShotParameters> shot;
  bool lessSpinPressed = false, moreSpinPressed = false;
  double nextClick = 0;  // in real time
};

Ref<SpinSettingsPanel> CreateSpinSettingsPanel();
