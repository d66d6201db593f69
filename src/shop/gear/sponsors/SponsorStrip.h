#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/controls/Button.h"
#include "ui/widgets/TimerLabel.h"

// The player's sponsor and its remaining time next to a coin game, or a link to the sponsors. Its template is
// `Sponsors/SponsorStrip`; all buttons open the sponsor screen.
class SponsorStrip final : public TemplateParts {
 public:
  void Init(bool isOffered);  // false hides the buttons; the strip updates itself when a timer ends
  std::vector<Button*> Buttons() const { return {&*buttonSponsorActivate, &*buttonNextSponsor, &*buttonActiveSponsor}; }

  Part<Button> buttonSponsorActivate{this, "buttonSponsorActivate"};
  Part<Button> buttonActiveSponsor{this, "buttonActiveSponsor"};

 private:
  void Created() override;
  void SetTimer(const std::optional<DateTime>& end);

  Part<Button> buttonNextSponsor{this, "buttonNextSponsor"};
  Part<GUIStreamedTexture> sponsorLogo{this, "sponsorLogo"};
  Part<GameObject> timerParent{this, "timerParent"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  Part<TimerLabel> nextTimerLabel{this, "nextTimerLabel"};
  bool isOffered = false;
};
