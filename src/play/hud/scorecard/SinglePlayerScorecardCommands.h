#pragma once
#include "play/hud/scorecard/ScorecardScreenCommand.h"

class ScorecardBasePanel;

// The scorecard of a player who plays alone. It goes on while it is suspended.
class SinglePlayerScorecardCommand : public ScorecardScreenCommand {
 protected:
  virtual void InitPanel() = 0;
  virtual Routine HandleClick(Ref<GameObject> clicked) = 0;  // on anything but a section's tab or the way out

  Ref<ScorecardBasePanel> scoreCardBasePanel;

 private:
  void OnRun() override;
  Routine ShowScoreCard();
};

class StrokePlayScorecardCommand final : public SinglePlayerScorecardCommand {
  void InitPanel() override;
  Routine HandleClick(Ref<GameObject> clicked) override;
};

class SkillChallengeScorecardCommand final : public SinglePlayerScorecardCommand {
  void InitPanel() override;
  Routine HandleClick(Ref<GameObject> clicked) override;
};
