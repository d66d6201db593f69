/*
 * Builds a scorecard column by adding copies of templates to a grid, in the order of the calls.
 * Derived columns differ only in `AddScoreBox`, which decides on symbols and extra cells. Each
 * copy is recorded in `entries`, so `Clear` can remove them while title, par and handicap stay.
 */
#include "play/hud/scorecard/ScorecardScoreEntry.h"

#include "engine/data/Conversion.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/scorecard/StrokePlayScoreBox.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerHoleSession.h"

void ScorecardScoreEntry::Init(const std::string& title, const std::string& parText, const std::string& handicapText) {
  if (columnTitleLabel) columnTitleLabel->SetText(title);
  par = parText;
  handicap = handicapText;
  SetTo(Display::Par);
}

void ScorecardScoreEntry::SetTo(Display display) {
  parHandicapLabel->SetText(display == Display::Par ? par : handicap);
}

GameObject* ScorecardScoreEntry::AddEntry(GameObject* entryTemplate) {
  return entries.emplace_back(Instantiate(entryTemplate, scoreGrid->gameObject));
}

void ScorecardScoreEntry::AddTeeDistance(int distance) {
  AddEntry(teeDistanceTemplate)->Find<Label>()->SetText(ToText(distance, "N0"));
}

void ScorecardScoreEntry::AddScoreBox(const std::string& score, const ScoreTracker&) {
  // Match play shows the state of the match instead of strokes, so its template must have the
  // otherwise optional `leadTemplate`.
  if (GameLogic::IsMatchPlay()) return AddEntry(leadTemplate)->FindInChildren<Label>()->SetText(score);
  AddBox(score, std::nullopt);
}

void ScorecardScoreEntry::AddBox(const std::string& score, std::optional<int> holePar) {
  const auto strokes = FromText<int>(score);  // a player who is out of the game has a dash
  // A score of "4" on a par 5 gets the symbol for 4 against 5; a dash isn't a number and gets
  // none.
  const ScoreSymbol symbol = strokes && holePar ? SymbolOf(*strokes, *holePar) : ScoreSymbol::None;
  PartOf<StrokePlayScoreBox>(AddEntry(scoreBoxTemplate))->Show(score, symbol);
}

void ScorecardScoreEntry::Clear() {
  // The list is emptied before the first entry is destroyed, so it never holds destroyed ones.
  for (const auto& entry : std::exchange(entries, {})) entry->Destroy();
}

void ScorecardStrokePlayScoreEntry::AddScoreBox(const std::string& score, const ScoreTracker& tracker) {
  AddBox(score, tracker.currentPar);
}

// Adds four cells per call, in the order of the rows. The tracker must have a hole session here.
void ScorecardStrokePlaySummaryEntry::AddScoreBox(const std::string& score, const ScoreTracker& tracker) {
  AddBox(score, tracker.currentPar);
  AddCheckBox(tracker.currentHoleSession->hitFairway);
  AddCheckBox(tracker.currentHoleSession->greenInRegulation);
  AddBox(ToText(tracker.currentHoleSession->puttCount), std::nullopt);
}

void ScorecardStrokePlaySummaryEntry::AddCheckBox(bool isVisible) {
  // A missed fairway or green still takes up its cell, with an invisible mark, so that the cells
  // after it stay in their rows.
  AddEntry(checkMarkTemplate)->FindInChildren<Sprite>(GameObject::Search::All)->SetAlpha(isVisible ? 1 : 0);
}
