#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Slider.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"
#include "state/options/Option.h"

// A volume that changes while the player drags.
class OptionSelectorSlider final : public TemplateParts {
 public:
  void Init(FloatOption& option);

 private:
  void Show();

  Part<Slider> slider{this, "slider"};
  Part<Label> valueLabel{this, "valueLabel", Optional};  // per cent
  FloatOption* dataSource = nullptr;
};

// A volume with a switch that silences it. It changes no option: its screen reads the value when it saves.
class OptionSelectorDesktopSlider final : public TemplateParts {
 public:
  void Init(const std::string& name, float start);
  float Value() const { return slider->Value(); }

 private:
  void Created() override;
  void OnToggleChange(Toggle* toggle);
  void OnSliderChange(ProgressBar* bar);
  void OnThumbReleased(Slider* released);

  Part<Label> optionLabel{this, "optionLabel"};
  Part<Slider> slider{this, "slider"};
  Part<Toggle> muteToggle{this, "muteToggle"};  // on: not muted
  float unMuteValue = 1;                        // the value before it was muted
};
