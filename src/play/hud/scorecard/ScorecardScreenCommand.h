#pragma once
#include "core/commands/BaseCommand.h"
#include "play/hud/scorecard/ScorecardSettings.h"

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
  ScorecardSettings settings;
};
