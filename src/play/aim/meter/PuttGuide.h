#pragma once
#include <memory>

#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/aim/meter/SwingMeterRules.h"

class SwingMeterDisplay;
struct ShotParameters;

// The swing meter's marks for a putt: the band in which the power should end, with a tooltip, and the power of the last
// preview. The putt's strength follows the band until the player chooses one.
class PuttGuide final : public TemplateParts {
 public:
  void Begin(const std::shared_ptr<ShotParameters>& followed);
  void SizeComponents(const SwingMeterDisplay& meter);
  void OnShotParameterUpdate(int flags);

  void CalculatePuttPowerBand(bool autoChangePuttStrength);
  void PlayGlow();
  void PuttToolTipVisibility(bool isVisible);
  void DisplayPreviewMarker(bool isShown);
  void SetPuttPreviewMarker();

 private:
  void OnPuttingPowerOptions();
  void ShowBand(const SwingMeterRules::PuttBand& band);

  Part<Sprite> puttPowerBand{this, "puttPowerBand"}, puttPowerBandGlow{this, "puttPowerBandGlow"};
  Part<Widget> puttPreviewMarker{this, "puttPreviewMarker"};
  Part<Widget> putterTooltip{this, "putterTooltip"}, putterTooltipArrow{this, "putterTooltipArrow"};
  Part<Button> closeTooltipButton{this, "closeTooltipButton"};
  Value<float> elevationChangeMultiplierPuttingPower{this, "elevationChangeMultiplierPuttingPower", 1};

  std::shared_ptr<ShotParameters> shot;
  int meterWidth = 0;
  bool autoChangePuttBand = true;
};
