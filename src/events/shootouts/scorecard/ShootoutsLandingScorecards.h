#pragma once
#include "events/shootouts/landing/ShootoutsLandingState.h"
#include "play/hud/scorecard/StrokePlayScoreBox.h"

struct ShootoutsComponentVisitor;

// A hole of the card. One that wasn't played has only its number.
class ShootoutsLandingScorecardHoleEntry final : public TemplateParts {
 public:
  void Init(std::int32_t holeNumber, const ShootoutPlayerResults::Score* score);

 private:
  Part<Label> holeNumberLabel{this, "holeNumberLabel"};
  Part<Label> parLabel{this, "parLabel"};
  Part<StrokePlayScoreBox> scoreComponent{this, "scoreBox"};
};

// Up to nine holes with their totals. The totals of the second nine include the first nine.
class ShootoutsLandingScorecardRow final : public TemplateParts {
 public:
  using Scores = std::vector<ShootoutPlayerResults::Score>;
  static constexpr std::int32_t length = 9;

  void Show(const Scores& scores, std::int32_t holesPlayed, std::int32_t holesToPlay, std::int32_t first);

 private:
  void ShowSummary(const Scores& scores, std::int32_t holesPlayed, std::int32_t holesToPlay, std::int32_t end);

  Part<GameObject> rowHoles{this, "rowHoles"};
  Part<ShootoutsLandingScorecardHoleEntry> holeEntryTemplate{this, "holeEntryTemplate"};
  Part<Label> holesSummaryLabel{this, "holesSummaryLabel"};
  Part<Label> parSummaryLabel{this, "parSummaryLabel"};
  Part<Label> scoreSummaryLabel{this, "scoreSummaryLabel"};
};

// The player's scorecard for the selected round. Also used during a game.
class ShootoutsLandingScorecards final : public IShootoutsLandingComponent {
 public:
  void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) override;

 private:
  void ShowCard(const ShootoutPlayerResults::Result& result, std::int32_t holesPlayed, std::int32_t holesToPlay);
  void ShowSummary(const std::vector<ShootoutPlayerResults::Score>& scores);

  Part<ShootoutsLandingScorecardRow> firstTable{this, "firstTable"}, secondTable{this, "secondTable"};
  Part<Label> summaryLabel{this, "summaryLabel"};
};
