#pragma once
#include "core/commands/BaseCommand.h"
#include "play/hud/scorecard/ScorecardSettings.h"

class ScorecardBasePanel;

// What the scorecards of all kinds of games have in common, for the command that chooses among them.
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
  // Fetches the statistics, unless they are there. Only an answer counts: after a failure the next look asks again.
  RoutineOf<bool> HasStats();
  Routine LoadStats(Ref<ScorecardBasePanel> panel);
  // The scores instead, when the statistics that the section needs are missing: they would all read 0.
  Routine ShowSection(Ref<ScorecardBasePanel> panel, ScorecardSection section);

  ScorecardSettings settings;
};
