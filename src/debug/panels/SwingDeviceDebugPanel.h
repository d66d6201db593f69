/*
 * Declares a panel whose sliders set the measurements of a simulated swing. Most values are
 * process-wide and survive the panel, so a newly opened one shows the last figures unless Started
 * replaces them with presets.
 */
#pragma once
#include "engine/object/ProcessWide.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Slider.h"
#include "ui/BasePanel.h"

class Button;
struct ShotData;
enum class AccuracyRegion;

// Simulates swings with a swing device, using measurements set by sliders.
class SwingDeviceDebugPanel final : public BasePanel {
 private:
  // Links one value to its controls without owning any of them, so it must not outlive the panel.
  struct Figure {
    float* value;
    Label* label;
    Slider* slider;
    // The two must differ, as Refresh divides by their difference.
    float least, most;
  };
  void Started() override;
  // Works without a game session too, as the speed range then falls back to the one used off the
  // green.
  void Enabled() override { Refresh(); }
  void Destroyed() override;
  void SetStartValues();
  std::vector<Figure> Figures();
  void Refresh();
  void Swing(AccuracyRegion region);

  Part<Label> speedLabel{this, "speedLabel"}, angleLabel{this, "angleLabel"}, angleHorLabel{this, "angleHorLabel"};
  Part<Label> backspinLabel{this, "backspinLabel"}, sidespinLabel{this, "sidespinLabel"};
  Part<Slider> speedSlider{this, "speedSlider"}, angleSlider{this, "angleSlider"};
  Part<Slider> angleHorSlider{this, "angleHorSlider"}, backspinSlider{this, "backspinSlider"};
  Part<Slider> sidespinSlider{this, "sidespinSlider"};
  Part<Button> buttonLaunch{this, "buttonLaunch"}, buttonCheatAim{this, "buttonCheatAim"};

  // mph, degrees, rpm. All but the sidespin are kept for the next shot.
  static inline ProcessWide<float> totalSpeed, angle, angleHor, backspin;
  float sidespin = 0;
};
Ref<SwingDeviceDebugPanel> CreateSwingDeviceDebugPanel();
