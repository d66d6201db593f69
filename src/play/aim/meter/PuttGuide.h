#pragma once
#include <memory>

#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "play/aim/meter/SwingMeterRules.h"

class SwingMeterDisplay;
struct ShotParameters;

// What the swing meter shows for a putt: the band in which its power should end, with a tip about it, and the mark that
// a preview has left. The band also chooses the putt's strength, until the player does.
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
