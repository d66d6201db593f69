#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/controls/Button.h"
#include "ui/widgets/TimerLabel.h"

// The player's sponsor beside a game for coins: who it is and for how long, or the way to one. Its template is
// `Sponsors/SponsorStrip`; any of the buttons leads to the sponsors.
class SponsorStrip final : public TemplateParts {
 public:
  void Init(bool isOffered);  // nothing shows while it isn't; afterwards it follows the sponsorship by itself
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
