#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/TimerLabel.h"

// A tile with the state of the player's sponsorship, for screens that link to the sponsors. Its template is
// "Sponsors/SponsorShipCanvas". Nothing in the game uses it yet.
class SponsorShipCanvas final : public TemplateParts {
 public:
  void Init();

  Part<Button> sponsorshipButton{this, "sponsorshipButton"};
  Part<GameObject> canvasReference{this, "canvasReference"};  // what the tutorial points at

 private:
  void Created() override;

  Part<GameObject> activeSection{this, "activeSection"}, inActiveSection{this, "inActiveSection"};
  Part<GameObject> purchaseAbleSection{this, "purchaseAbleSection"}, lockedSection{this, "lockedSection"};
  Part<GameObject> timerSection{this, "timerSection"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<Label> tapOrClick{this, "tapOrClick"};
  Part<TextureWidget> sponsorLogo{this, "sponsorLogo"};
};
