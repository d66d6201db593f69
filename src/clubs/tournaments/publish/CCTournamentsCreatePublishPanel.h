/*
 * Sums up a tournament before it is published and offers the button that confirms it. The panel
 * fills its own labels and creates a PublishTournamentRoundDetailsEntry in `table` for each round.
 * No field keeps the tournament, so a later change to it doesn't show up by itself.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "ui/BasePanel.h"

struct CountryClubCreateTournamentData;

// One round of the tournament that is about to be published.
class PublishTournamentRoundDetailsEntry final : public TemplateParts {
 public:
  // Takes the whole tournament because cut lines and skill challenges are decided there, not in
  // the round. `index` starts at 0 and must be below the number of rounds.
  void Init(const CountryClubCreateTournamentData& tournament, std::size_t index);

 private:
  Part<Label> roundNumber{this, "roundNumber"};
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> holesLabel{this, "holesLabel"};
  Part<Label> playTypeLabel{this, "playTypeLabel"};
  Part<Label> durationLabel{this, "durationLabel"};
  Part<GameObject> cutLineParent{this, "cutLineParent"};
  Part<Label> cutLineLabel{this, "cutLineLabel"};
  Part<Label> teesLabel{this, "teesLabel"};
  Part<Label> holeLocationsLabel{this, "holeLocationsLabel"};
  Part<Label> windLabel{this, "windLabel"};
  Part<Label> greenLabel{this, "greenLabel"};
};

class CCTournamentsCreatePublishPanel final : public BasePanel {
 public:
  void Init(const CountryClubCreateTournamentData& tournament);

  Part<Button> publishButton{this, "publishButton"};

 private:
  // Called by Init; roundData must not be empty.
  void ShowExtras(const CountryClubCreateTournamentData& tournament);

  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> typeLabel{this, "typeLabel"};
  Part<Label> roundsLabel{this, "roundsLabel"};
  Part<Label> entryFeeLabel{this, "entryFeeLabel"};
  Part<Label> purseLabel{this, "purseLabel"};
  Part<Label> startsLabel{this, "startsLabel"};
  // Hidden for brackets and skill challenges.
  Part<GameObject> shotClockParent{this, "shotClockParent"};
  Part<Label> shotClockLabel{this, "shotClockLabel"};
  Part<Label> tiersLabel{this, "tiersLabel"};
  Part<GameObject> teeParent{this, "teeParent"};
  Part<Label> teeLabel{this, "teeLabel"};
  Part<GameObject> flagParent{this, "flagParent"};
  Part<Label> flagLabel{this, "flagLabel"};
  // Shows the purse alone; entry fees don't add to it.
  Part<Label> creditCostLabel{this, "creditCostLabel"};
  Part<Label> courseCostLabel{this, "courseCostLabel"};
  // The pattern for the rows, instantiated once per round.
  Part<PublishTournamentRoundDetailsEntry> roundInfoPrefab{this, "roundInfoPrefab"};
  Part<GameObject> table{this, "table"};
  Part<ScrollView> scrollView{this, "scrollView"};
};

Ref<CCTournamentsCreatePublishPanel> CreateCCTournamentsCreatePublishPanel();
