#pragma once
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/prizes/ShootoutsPrizeLines.h"
#include "events/shootouts/rules/ShootoutsRulesPanel.h"
#include "ui/widgets/TimerLabel.h"

struct ShootoutsComponentVisitor;

// The pages of the shootout's screen beside its leaderboard and its scorecard.

// What each place of the player's level wins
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

// In the place of a round's results while it hasn't begun
class ShootoutsLandingComingSoon final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Part<TimerLabel> timerLabel{this, "comingSoonTimer"};
};
// In the place of those of a round in which the player has no part
class ShootoutsLandingDidNotPlay final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Part<Label> messageLabel{this, "didNotPlayMessage"};
};

// Shows on some of the pages: <values modes="Leadeboard Scorecard"/>
class ShootoutsLandingActive final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  Value<std::string> modes{this, "modes", ""};
};
