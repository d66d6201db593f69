#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Widget.h"
#include "engine/ui/templates/TemplateParts.h"

class SwingMeterPanel;

// Hints about the swing meter on the shot set-up panel.
class ShotHints final : public TemplateParts {
 public:
  // Shown once per session, until the first swing: the meter differs from the one that the player has chosen.
  void ShowMeterMessage();
  void ShowEasySwingMessage();
  void OnSwing(bool isSwinging);

  void ActivateTapHere(SwingMeterPanel* meterPanel);
  void PalActive(const std::string& type);  // "Putter" or "Shot"; others hide the panel

 private:
  void Created() override;

  Part<GameObject> ezSwingMessage{this, "ezSwingMessage"}, swingMeterMessage{this, "swingMeterMessage"};
  Part<Label> ezSwingMessageLabel{this, "ezSwingMessageLabel"}, swingMeterMessageLabel{this, "swingMeterMessageLabel"};
  Part<Widget> tapHere{this, "tapHere"};
  Part<Label> tapScreenLabel{this, "tapScreenLabel"};
  Part<GameObject> palPanel{this, "palPanel"};
  Part<GameObject> ruvizuDidSprite{this, "ruvizuDidSprite"}, doraVezSprite{this, "doraVezSprite"};
};
