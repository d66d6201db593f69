/*
 * Builds the card of a stroke play round. Init has AddRows walk the game's holes in order, making
 * a row for each one and feeding a tracker with the same figures. The tracker's sums fill the
 * subtotal rows after nine holes and the totals row at the end. AddRows also leaves the count of
 * completed holes, by which AdjustScroll decides whether to move the list, and the score that
 * TotalScore returns.
 */
#include "play/hud/scorecard/StrokePlayScorecardEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/object/Waits.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/HUDFigures.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"

void StrokePlayScoreEntry::Init(int index, int distance, int holePar, const PlayerHoleSession& result) {
  stripe->SetActive(index % 2 == 0);
  holeNumber->SetText(ToText(HUDFigures::HoleNumberOnCard(index + 1)));
  yardage->SetText(ToText(distance));
  par->SetText(ToText(holePar));
  fairwayCheckmark->SetActive(result.hitFairway);
  greenCheckmark->SetActive(result.greenInRegulation);
  // No putts leave the field blank instead of showing 0.
  putts->SetText(result.puttCount != 0 ? ToText(result.puttCount) : "");

  // A score below 1 means there is nothing to show yet: the row keeps its number, distance and
  // par, but hides the score box.
  const bool hasScore = result.score >= 1;
  scoreBox->gameObject->SetActive(hasScore);
  battleAwards->gameObject->SetActive(GameLogic::IsBattle());
  if (!hasScore) return;
  scoreBox->Show(ToText(result.score), SymbolOf(result.score, holePar));
  battleAwards->SetText(ToText(result.awardedScore));
}

void StrokePlaySumsEntry::Init(const std::string& title, const StrokePlayScoreTracker::Sums& sums) {
  holeNumber->SetText(title);
  // The summed distance can reach four digits, so it is formatted with a thousands separator,
  // unlike the distance of a single hole.
  yardage->SetText(ToText(sums.distance, "N0"));
  par->SetText(ToText(sums.par));
  score->SetText(ToText(sums.score));
  fairwayTotal->SetText(ToText(sums.fairways));
  greenTotal->SetText(ToText(sums.greens));
  putts->SetText(ToText(sums.putts));
  battleAwards->gameObject->SetActive(GameLogic::IsBattle());
  battleAwards->SetText(ToText(sums.awarded));
}

void StrokePlayScorecardEntry::Init(const GameSession& game) {
  // The rows come first because they set completedHoles, which AdjustScroll reads.
  AddRows(game);
  StartRoutine(AdjustScroll());
  ShowPlayer();
  const bool inYards = OptionsLogic::UsesStandardMeasurement();
  ShowTee(" (" + StringTable::GetExpandedString(inYards ? "unit.YDS.longName" : "unit.METER.longName") + ")");
  distanceHeading->SetText(StringTable::GetString(inYards ? "Scorecard.Yards" : "Scorecard.Metres"));
  battleSection->SetActive(GameLogic::IsBattle());
}

// The holes come from the game and the results from the active player's session; the two lists are
// matched by position, so a completed hole needs a result at the same index.
void StrokePlayScorecardEntry::AddRows(const GameSession& game) {
  const PlayerGameSession& player = GameLogic::ActiveSession();
  StrokePlayScoreTracker tracker(GameLogic::Game().GetStrokePlayType());
  int holes = 0;
  for (const auto& hole : game.holeSessions) {
    const int index = holes++;
    // Strokes on a hole that isn't complete are neither shown nor added up.
    const PlayerHoleSession result =
        hole->isComplete ? player.holeSessions.at(std::size_t(index)) : PlayerHoleSession();
    const int par = hole->holeDef->holeData.par;
    // The count has already gone up here, so the tee is looked up with a number from 1, while
    // index still starts at 0.
    const std::string teeCode = CourseLogic::FindTeeCode(player.player->userId, holes);
    const int distance = CourseLogic::GetScorecardDistance(*hole, teeCode, hole->pinId);
    tracker.ScorePlayerHoleSession(result, par, distance);

    const auto row = Instantiate(scoreEntryTemplate, entryTable);
    row->gameObject->name = Format("Hole {0}", {holes});
    row->Init(index, distance, par, result);
    // The subtotals follow holes 9 and 18. A card without a completed hole gets neither these nor
    // the totals row.
    if (holes % StrokePlayScoreTracker::kHalfCourseCount == 0 && completedHoles > 0) AddSubtotalRow(holes, tracker);
    if (hole->isComplete) ++completedHoles;
  }
  if (completedHoles > 0) AddTotalsRow(holes, tracker);
  // The total is stored even if no totals row was made.
  totalScore = tracker.Total().score;
}

void StrokePlayScorecardEntry::AddSubtotalRow(int holes, const StrokePlayScoreTracker& tracker) {
  const auto row = Instantiate(subtotalTemplate, entryTable);
  row->gameObject->name = Format("Hole {0} {1}", {holes, ToUpper(StringTable::GetExpandedString("Generic.Subtotal"))});
  // After hole 9 this picks the front sums, after hole 18 the back sums. On the back course hole 9
  // already takes the back sums, which must agree with the tracker: it puts the holes of a Back9
  // round there.
  const bool isFront = holes <= StrokePlayScoreTracker::kHalfCourseCount && !GameLogic::IsBackCourse();
  row->Init(ToUpper(StringTable::GetExpandedString(isFront ? "OUT" : "IN")), isFront ? tracker.front : tracker.back);
}

void StrokePlayScorecardEntry::AddTotalsRow(int holes, const StrokePlayScoreTracker& tracker) {
  // The totals row has a parent of its own, apart from the table that holds the holes and
  // subtotals.
  const auto row = Instantiate(totalsTemplate, totalScoreLocator);
  row->gameObject->name = Format("Hole {0} {1}", {holes + 1, ToUpper(StringTable::GetExpandedString("Generic.Total"))});
  row->Init(StringTable::GetExpandedString("Generic.Totals"), tracker.Total());
}

Routine StrokePlayScorecardEntry::AdjustScroll() {
  // The list isn't moved in the frame that starts the routine.
  co_await NextFrame();
  // With 8 completed holes the list stays where it is; with 9 it goes to the end.
  if (completedHoles < StrokePlayScoreTracker::kHalfCourseCount) co_return;
  scoreScroll->Panel()->Refresh();  // so that the end of the list is known
  scoreScroll->SetDragAmount(1, 1);
}
