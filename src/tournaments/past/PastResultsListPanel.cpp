/*
 * Fills a scrolling grid with finished tournaments and gathers the clicks of tabs, checkbox and
 * rows in one listener. Init must come before ChosenDays, because it stores the ranges that the
 * tabs stand for. Show can be called again for each new list.
 */
#include "tournaments/past/PastResultsListPanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

PANEL(CreatePastResultsListPanel, PastResultsListPanel, "PastResultsListPanel", BaseWidth)

void PastResultsListPanel::Created() {
  for (const auto& tab : rangeTabs) clicks->Attach(&*tab);
  clicks->Attach(&*displayEnteredTournamentsCheckbox);
  // Undoes the Attach made in FillRow, so that the listener keeps no button of a discarded row.
  const auto forgetRow = [this](GameObject* row, int) { clicks->Detach(row->Find<Button>()); };
  pastResultsGridView->Init([this](GameObject* row, int index) { FillRow(row, index); }, forgetRow);
}

void PastResultsListPanel::FillRow(GameObject* row, int index) {
  auto* entry = PartOf<TournamentResultEntry>(row);
  entry->Init(tournaments[std::size_t(index)]);
  clicks->Attach(&*entry->button);
}

void PastResultsListPanel::Init(const Ranges& offered) {
  ranges = offered;
  for (std::size_t i = 0; i < ranges.size(); ++i) rangeLabels[i]->SetText(StringTable::GetString(ranges[i].caption));
}

void PastResultsListPanel::Show(Tournaments ended) {
  // The old rows go first because FillRow looks up tournaments by index.
  pastResultsGridView->DestroyAllGrids();
  tournaments = std::move(ended);
  const int count = int(tournaments.size());
  pastResultsGridView->Show(count);
  noResults->SetActive(count == 0);
  totalEntriesLabel->SetText(StringTable::GetFormattedString("bracketsPanel.available", ToText(count)));
}

DateRangeFilter PastResultsListPanel::ChosenDays() const {
  // Needs one tab to be on. Its position is the index of its range: the second tab gives
  // ranges[1].
  const auto chosen = std::ranges::find_if(rangeTabs, &Toggle::Value);
  return ranges[std::size_t(chosen - rangeTabs.begin())].days;
}

const TournamentResultEntry* PastResultsListPanel::EntryOf(const GameObject* clicked) {
  return clicked->Find<TournamentResultEntry>();
}
