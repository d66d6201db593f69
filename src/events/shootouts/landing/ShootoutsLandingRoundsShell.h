/*
 * Declares the frame that stays around the landing pages, with child widgets bound by the names
 * given here. The shell receives each ShootoutsLandingState through UpdateComponent, and its round
 * buttons take the same visitor and state. The play-now button is filled from the model by its own
 * Init instead.
 */
#pragma once
#include "engine/ui/controls/Toggle.h"
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "events/shootouts/views/ShootoutsButton.h"
#include "shop/gear/sponsors/SponsorStrip.h"

struct ShootoutsComponentVisitor;

// Selects a round. Disabled for rounds after the next one.
class ShootoutsLandingRoundButton final : public TemplateParts {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state);

  // Starts at 0, while the state's roundNumber starts at 1, so a button left at its default
  // matches no round of a fresh state.
  Value<int> roundNumber{this, "roundNumber", 0};

 private:
  Part<Label> dynamicLabel{this, "roundNameLabel"};
  Part<GameObject> comingMark{this, "comingMark"};
};

// Button that starts the next game, with its holes and entry fee.
class ShootoutsLandingPlayNowButton final : public TemplateParts {
 public:
  void Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model);

 private:
  Part<Label> playNowHoles{this, "playNowHoles"};
  Part<Label> playNowEntryFee{this, "playNowEntryFee"};
};

// Frame around the pages: the round buttons above, and below what the player can do in the current round.
class ShootoutsLandingRoundsShell final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  void ShowActionButton(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model);
  void ShowRoundTimer(ShootoutsComponentVisitor& visitor, const ShootoutsNavSession& session,
                      const ShootoutsModel::Phase& phase);
  std::string ToAdvance(const ShootoutsLandingState& state, const ShootoutsModel::Phase& phase) const;

  Part<GameObject> topTabs{this, "topTabs"};
  PartList<ShootoutsLandingRoundButton> roundButtons{this, "roundButtons"};
  // Bound to the same name as the list above: one list gives the round number and look, the other
  // the ShootoutsButton of the same objects. A rename must change both.
  PartList<ShootoutsButton> roundTargets{this, "roundButtons"};

  Part<GameObject> bottomSection{this, "bottomSection"};
  Part<GameObject> notJoined{this, "notJoined"};
  Part<GameObject> pendingStart{this, "pendingStart"};
  Part<GameObject> playNow{this, "playNow"};
  // Shares its name with playNow, which is the plain object. This one gives access to the texts on
  // it, so the two names must stay equal.
  Part<ShootoutsLandingPlayNowButton> playNowTexts{this, "playNow"};
  Part<GameObject> disqualified{this, "disqualified"};
  Part<GameObject> complete{this, "complete"};
  Part<GameObject> posted{this, "posted"};
  Part<GameObject> roundProcessing{this, "roundProcessing"};
  Part<SponsorStrip> sponsorStrip{this, "sponsorStrip"};
  Part<Label> roundLabel{this, "roundLabel"};
  Part<TimerLabel> roundTimer{this, "roundTimer"};
  Part<Label> toAdvanceLabel{this, "toAdvanceLabel"};
};
