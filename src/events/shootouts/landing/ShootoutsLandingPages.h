#pragma once
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/prizes/ShootoutsPrizeLines.h"
#include "events/shootouts/rules/ShootoutsRulesPanel.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;

// The pages of the shootout's screen, except for its leaderboard and its scorecard.

// The prizes for each place of the player's level
class ShootoutsLandingPrizes final : public IShootoutsLandingComponent {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) override;
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Part<ShootoutsPrizeLines> shootoutsPrizeLines{this, "prizeLines"};
};

// One chapter of the rules, and the tab that opens it: <values rule="CutLine"/>
class ShootoutsLandingRuleEntry final : public TemplateParts {
 public:
  using Rules = ShootoutsLandingState::Rules;
  Rules GetRule() const { return FindEnum<Rules>(*rule).value_or(Rules::Rounds); }

 private:
  Value<std::string> rule{this, "rule", ""};
};
class ShootoutsLandingRules final : public IShootoutsLandingComponent {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const Ref<ShootoutsNavSession>& session) override;
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  PartList<ShootoutsLandingRuleEntry> sections{this, "ruleSections"};
  PartList<ShootoutsLandingRuleEntry> tabs{this, "ruleTabs"};
  PartList<ShootoutsButton> tabTargets{this, "ruleTabs"};
  Part<ShootoutsRulesRoundsSlide> rounds{this, "roundsSlide"};
  Part<ShootoutsRulesCutLineSlide> cutLine{this, "cutLineSlide"};
};

// Shown instead of a round's results while the round hasn't started
class ShootoutsLandingComingSoon final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Part<TimerLabel> timerLabel{this, "comingSoonTimer"};
};
// Shown instead of a round's results if the player had no part in the round
class ShootoutsLandingDidNotPlay final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Part<Label> messageLabel{this, "didNotPlayMessage"};
};

// Only visible on some of the pages: <values modes="Leadeboard Scorecard"/>
class ShootoutsLandingActive final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Value<std::string> modes{this, "modes", ""};
};
