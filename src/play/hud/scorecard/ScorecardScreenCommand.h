#pragma once
#include "core/commands/BaseCommand.h"
#include "play/hud/scorecard/ScorecardSettings.h"

class ScorecardBasePanel;

// Base of all scorecards. `ScoreCardCommand` chooses among them.
class ScorecardScreenCommand : public BaseCommand {
 public:
  template <class Card>
  static Ref<Card> Create(BaseCommand* parent, const ScorecardSettings& settings) {
    auto card = CreateAs<Card>(parent);
    card->settings = settings;
    return card;
  }

  void HoleLoaded() { settings.readyToContinue = true; }
  virtual void EndTimer() {}

  bool wantsRematch = false;

 protected:
  // Fetches the statistics if they aren't loaded yet. After a failure, the next call tries again.
  RoutineOf<bool> HasStats();
  Routine LoadStats(Ref<ScorecardBasePanel> panel);
  // Shows the scores instead if the statistics for the section can't be loaded, because all figures would be 0.
  Routine ShowSection(Ref<ScorecardBasePanel> panel, ScorecardSection section);

  ScorecardSettings settings;
};
