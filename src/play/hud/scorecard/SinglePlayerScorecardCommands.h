#pragma once
#include "play/hud/scorecard/ScorecardScreenCommand.h"

class ScorecardBasePanel;

// The scorecard of a single-player game. Continues to run while it is suspended.
class SinglePlayerScorecardCommand : public ScorecardScreenCommand {
 protected:
  virtual void InitPanel() = 0;
  virtual Routine HandleClick(Ref<GameObject> clicked) = 0;  // not called for section tabs and for closing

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
