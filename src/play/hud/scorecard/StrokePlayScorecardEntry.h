#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "play/hud/scorecard/ScoreListEntry.h"
#include "play/hud/scorecard/StrokePlayScoreBox.h"
#include "play/hud/stats/ScoreTrackers.h"

struct GameSession;

// A row of the card: one hole.
class StrokePlayScoreEntry final : public TemplateParts {
 public:
  void Init(int index, int distance, int holePar, const PlayerHoleSession& result);

 private:
  Part<GameObject> stripe{this, "stripe"};
  Part<Label> holeNumber{this, "holeNumber"};
  Part<Label> yardage{this, "yardage"};
  Part<Label> par{this, "par"};
  Part<StrokePlayScoreBox> scoreBox{this, "scoreBox"};
  Part<GameObject> fairwayCheckmark{this, "fairwayCheckmark"};
  Part<GameObject> greenCheckmark{this, "greenCheckmark"};
  Part<Label> putts{this, "putts"};
  Part<Label> battleAwards{this, "battleAwards"};
};

// A row of the card: the sums of nine holes, or of all holes.
class StrokePlaySumsEntry final : public TemplateParts {
 public:
  void Init(const std::string& title, const StrokePlayScoreTracker::Sums& sums);

 private:
  Part<Label> holeNumber{this, "holeNumber"};
  Part<Label> yardage{this, "yardage"};
  Part<Label> par{this, "par"};
  Part<Label> score{this, "score"};
  Part<Label> fairwayTotal{this, "fairwayTotal"};
  Part<Label> greenTotal{this, "greenTotal"};
  Part<Label> putts{this, "putts"};
  Part<Label> battleAwards{this, "battleAwards"};
};

// One player's card of a round of stroke play. `Init` must be called only once.
class StrokePlayScorecardEntry final : public ScoreListEntry {
 public:
  void Init(const GameSession& game);
  int TotalScore() const { return totalScore; }
  Routine AdjustScroll();  // scrolls to the end of the list once nine holes are complete

  Part<Button> battleInfoButton{this, "battleInfoButton"};

 private:
  void AddRows(const GameSession& game);
  void AddSubtotalRow(int holes, const StrokePlayScoreTracker& tracker);
  void AddTotalsRow(int holes, const StrokePlayScoreTracker& tracker);

  Part<Label> distanceHeading{this, "distanceHeading"};
  Part<GameObject> battleSection{this, "battleSection"};
  Part<ScrollView> scoreScroll{this, "scoreScroll"};
  Part<GameObject> entryTable{this, "entryTable"};
  Part<GameObject> totalScoreLocator{this, "totalScoreLocator"};
  Part<StrokePlayScoreEntry> scoreEntryTemplate{this, "scoreEntryTemplate"};
  Part<StrokePlaySumsEntry> subtotalTemplate{this, "subtotalTemplate"};
  Part<StrokePlaySumsEntry> totalsTemplate{this, "totalsTemplate"};

  int completedHoles = 0, totalScore = 0;
};
