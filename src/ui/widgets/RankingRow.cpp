/*
 * Switches one row between two looks, a ranked place or a dividing line, and fills in the texts of
 * the chosen one. Each call hides the other look's parent, and optional parts that the template
 * lacks are skipped.
 */
#include "ui/widgets/RankingRow.h"

static void SetText(Label* label, const std::string& text) {
  if (label) label->SetText(text);
}
static void ShowOnly(const std::vector<Ref<GameObject>>& marks, std::optional<std::size_t> shown) {
  // An empty `shown` equals no index and so hides all marks.
  for (std::size_t i = 0; i < marks.size(); ++i) marks[i]->SetActive(i == shown);
}

void RankingRow::Show(const Standing& standing) {
  standingParent->SetActive(true);
  if (lineParent) lineParent->SetActive(false);
  if (ownRow) ownRow->SetActive(standing.isOwn);
  SetText(placeLabel, standing.place);
  SetText(nameLabel, standing.name);
  SetText(levelLabel, standing.level);
  SetText(scoreLabel, standing.score);
  // With 3 labels and 2 columns the third label is hidden; columns beyond the labels are dropped.
  for (std::size_t i = 0; i < columnLabels.size(); ++i) {
    columnLabels[i]->gameObject->SetActive(i < standing.columns.size());
    if (i < standing.columns.size()) columnLabels[i]->SetText(standing.columns[i]);
  }
  if (prizeParent) prizeParent->SetActive(!standing.prize.empty());
  SetText(prizeLabel, standing.prize);
  ShowOnly(marks, standing.mark);
}

void RankingRow::Show(const RankingLine& line) {
  standingParent->SetActive(false);
  if (lineParent) lineParent->SetActive(true);
  SetText(lineLabel, line.text);
  ShowOnly(lineMarks, line.mark);
}
